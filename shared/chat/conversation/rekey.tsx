/*
 * Tells the user who can unlock the conversation. Rekey looks for the user's own name in the set
 * of those who can: if it is there, the pane asks for another device or a paper key, otherwise it
 * lists the others, and each row leads to a profile. Nothing here waits for the outcome or closes
 * the pane; that is up to whatever mounts it.
 */
import {Avatar, Banner, Box2, Button, ClickableBox, ScrollView, Text} from '@/common-adapters'
import {createShowUserProfile} from '@/constants/actions/profile'
import {type ConversationIDKey, getMeta} from '@/constants/chat'
import {globalMargins, globalStyles, padding, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

/** In place of a conversation whose keys have to be renewed before it can be read. */
export const Rekey = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  // Two selectors, each handing on a single value. One that returned a fresh object with both
  // would draw the pane again after every dispatch.
  const rekeyers = useSelector(state => getMeta(state, conversationIDKey).rekeyers)
  const you = useSelector(({config}) => config.username)
  // The user comes first: with alice and bob in the set, alice is asked to act and isn't told that
  // bob could do it too. An empty set leads to the list, which then shows its red strip and no
  // rows.
  return rekeyers.has(you) ? <YouRekey /> : <ParticipantRekey rekeyers={[...rekeyers]} />
}

const YouRekey = () => {
  const styles = useStyles()
  const {open} = useNavigate()
  return (
    <>
      <Banner color="red">This conversation needs to be rekeyed.</Banner>
      <Box2 centerChildren direction="vertical" gap="large" style={styles.yours}>
        <Text center type="BodySmall">
          To unlock this conversation, open one of your other devices or enter a paperkey.
        </Text>
        <Button label="Enter a paper key" onClick={() => open('chatEnterPaperkey')} />
      </Box2>
    </>
  )
}

/**
 * The usernames serve as keys, which works because they are spread from a set and so can't repeat.
 */
const ParticipantRekey = ({rekeyers}: {rekeyers: ReadonlyArray<string>}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  return (
    <Box2 direction="vertical" style={styles.theirs}>
      <Text center style={[styles.white, styles.strip]} type="BodySemibold">
        This conversation is waiting for a participant to open their Zarnith app.
      </Text>
      <ScrollView contentContainerStyle={styles.list}>
        {rekeyers.map(username => (
          <ClickableBox
            key={username}
            role="link"
            style={styles.row}
            onClick={() => dispatch(createShowUserProfile({username}))}
          >
            <Avatar size={48} username={username} />
            <Box2 direction="vertical" style={styles.words}>
              <Text style={styles.white} type="BodyBold">
                {username}
              </Text>
              <Text style={styles.can} type="BodySmall">
                Can rekey this chat by opening the Zarnith app.
              </Text>
            </Box2>
          </ClickableBox>
        ))}
      </ScrollView>
    </Box2>
  )
}

/**
 * The strip must not shrink, so that with many participants the list gives way and scrolls while
 * the sentence above it stays whole.
 */
const useStyles = styleSheetCreate(colors => ({
  can: {color: colors.blueLighter_60, lineHeight: 17},
  list: {paddingLeft: globalMargins.tiny, paddingTop: globalMargins.tiny},
  row: {...globalStyles.flexBoxRow, alignItems: 'center', gap: globalMargins.small, minHeight: 56},
  strip: {backgroundColor: colors.red, flexShrink: 0, ...padding(globalMargins.tiny, globalMargins.medium)},
  theirs: {backgroundColor: colors.blueDarker2, flex: 1},
  white: {color: colors.whiteOrWhite},
  words: {
    alignSelf: 'stretch',
    borderBottomColor: colors.black_10,
    borderBottomWidth: 1,
    flex: 1,
    justifyContent: 'center',
    ...padding(globalMargins.tiny, globalMargins.tiny, globalMargins.tiny, 0),
  },
  yours: {flex: 1, padding: globalMargins.small},
}))
