/*
 * Offers what to do about a conversation that somebody has added the user to: wave, look at the
 * person or team, block, or dismiss. BlockButtons looks up who the adder is and draws nothing
 * without one; Choices works out from the participants which buttons fit. The band has no state to
 * hide itself: it goes when the store no longer names an adder for the team.
 */
import {Box2, Button, ErrorLine, Icon, Text, WaveButton} from '@/common-adapters'
import {createDismissBlockButtons} from '@/constants/actions/chat'
import {createShowUserProfile} from '@/constants/actions/profile'
import {type ConversationIDKey, getMeta, getParticipantInfo, isAssertion} from '@/constants/chat'
import {followThem} from '@/constants/tracker'
import {globalMargins, padding, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'

interface Props {
  conversationID: ConversationIDKey
}

/** Under a conversation that a stranger has brought the user into. */
export const BlockButtons = ({conversationID}: Props) => {
  // The map goes by team ID, so the conversation's meta is read first, for conversations without a
  // team name as well.
  const adder = useSelector(
    state => state.chat2.blockButtonsMap.get(getMeta(state, conversationID).teamID)?.adder
  )
  return !!adder && <Choices adder={adder} conversationID={conversationID} />
}

const Choices = ({adder, conversationID}: Props & {adder: string}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {teamID, teamname} = useSelector(state => getMeta(state, conversationID))
  const participants = useSelector(state => getParticipantInfo(state, conversationID))
  const you = useSelector(({config}) => config.username)
  const isStranger = useSelector(state => !followThem(state, adder))
  // Leaves out the user and the adder. With alice as the user, bob as the adder and carol as a
  // third, it is ['carol']; in a conversation of just the first two it is empty.
  const others = (teamname ? participants.all : participants.name).filter(
    name => name !== you && name !== adder
  )
  const dismissal = useCall(() => createDismissBlockButtons({teamID}))
  // True for a team, or if at least one of the others is not an assertion. An empty list passes
  // every(), so a talk with the adder alone gives false, and "View profile" is offered.
  const toMany = !!teamname || !others.every(isAssertion)
  const block = () =>
    open({
      props: {blockUserByDefault: true, convID: conversationID, others, team: teamname, username: adder},
      selected: 'chatBlockingModal',
    })
  return (
    <Box2 alignItems="center" direction="vertical" gap="tiny" style={styles.band}>
      {/* Without words, too, it keeps the first button clear of the one that dismisses. */}
      <Text center style={styles.line} type="BodySmall">
        {teamname ? `${adder} added you to this team.` : isStranger ? `You don't follow ${adder}.` : ' '}
      </Text>
      <Box2 direction="vertical" gap="tiny" style={styles.buttons}>
        <WaveButton small conversationIDKey={conversationID} toMany={toMany} />
        {!toMany && (
          <Button
            small
            label="View profile"
            mode="Secondary"
            onClick={() => dispatch(createShowUserProfile({username: adder}))}
          />
        )}
        {!!teamname && (
          <Button
            small
            label="View team"
            mode="Secondary"
            onClick={() => open({props: {teamID}, selected: 'team'})}
          />
        )}
        <Button small label="Block" mode="Secondary" type="Danger" onClick={block} />
      </Box2>
      <ErrorLine center error={dismissal.error} />
      <Icon
        hint="Dismiss"
        padding="xsmall"
        sizeType="Small"
        style={styles.close}
        type="iconfont-close"
        onClick={() => dismissal.submit()}
      />
    </Box2>
  )
}

/**
 * The cross lies over the band's corner and takes no room of its own; the padding of the line
 * keeps the words from running under it.
 */
const useStyles = styleSheetCreate(colors => ({
  band: {backgroundColor: colors.blueGrey, ...padding(globalMargins.xsmall, globalMargins.small)},
  buttons: {maxWidth: 322, width: '100%'},
  close: {position: 'absolute', right: 0, top: 0},
  line: {paddingHorizontal: globalMargins.medium},
}))
