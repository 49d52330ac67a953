/*
 * Draws the coloured cards that open a conversation. Card holds the shared layout of words,
 * optional link and picture, and the exported components fill it with their own text and action.
 * Links act by a store action, a browser address or a dialog, and nothing is fetched or created
 * here. MakeTeam takes its conversation from ConvoIDContext, so it must stand inside that
 * provider.
 */
import {type ComponentProps, use} from 'react'
import {Box2, ClickableBox, Icon, Text, touchSlop} from '@/common-adapters'
import {privateFolderWithUsers} from '@/constants/fs/folders'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {docsHost} from '@/constants/web-links'
import {borderRadius, type ColorName, globalMargins, padding, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import openURL from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'
import {ConvoIDContext} from '../messages/contexts'

interface CardProps {
  /**
   * A palette name, not a colour value: Card looks it up in useColors as it renders.
   */
  color: ColorName
  /**
   * Each line is also its React key, so two lines of one card must differ.
   */
  lines: ReadonlyArray<string>
  /**
   * The colour serves both the label and the arrow. Without a link the card shows words and
   * picture alone.
   */
  link?: {color: ColorName; label: string; onClick: () => void}
  picture: ComponentProps<typeof Icon>['type']
  /**
   * Reverses the row instead of the markup: the words still come first in the tree, but the
   * picture is drawn before them.
   */
  pictureFirst?: boolean
  /**
   * Applied after the card's own picture style, so it wins where both set a value. The safe, for
   * example, gets its negative left and top margins and still keeps the shared right margin.
   */
  pictureStyle?: ComponentProps<typeof Icon>['style']
}

const Card = ({color, lines, link, picture, pictureFirst, pictureStyle}: CardProps) => {
  const colors = useColors()
  const styles = useStyles()
  return (
    <Box2
      direction={pictureFirst ? 'horizontalReverse' : 'horizontal'}
      style={[styles.card, {backgroundColor: colors[color]}]}
    >
      <Box2 alignItems="flex-start" direction="vertical" gap="tiny" style={styles.words}>
        {lines.map(line => (
          <Text key={line} style={styles.line} type="BodySmallSemibold">
            {line}
          </Text>
        ))}
        {link && (
          <ClickableBox hitSlop={touchSlop(20)} role="link" style={styles.link} onClick={link.onClick}>
            <Text style={{color: colors[link.color]}} type="BodySmallSemiboldPrimaryLink">
              {link.label}
            </Text>
            <Icon color={colors[link.color]} sizeType="Tiny" type="iconfont-arrow-right" />
          </ClickableBox>
        )}
      </Box2>
      <Icon style={[styles.picture, pictureStyle]} type={picture} />
    </Box2>
  )
}

export const WaveBot = () => (
  <Card
    pictureFirst
    color="orange"
    lines={["Hi, I'm Wave Bot. You can play puzzles with me or ask for help.", 'Everyday is an adventure.']}
    picture="icon-fancy-wavebot-hi-96"
  />
)

/** Begins every conversation that keeps its messages. */
export const NewCard = ({isSelf}: {isSelf: boolean}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const you = useSelector(({config}) => config.username)
  // A chat with yourself gets the link to your private folder, and others get the page on
  // encryption.
  return isSelf ? (
    <Card
      color="blueDarker"
      lines={['Use this chat to store secure notes such as credit card numbers, passwords, or secret keys.']}
      link={{
        color: 'blueLighterOrWhite',
        label: 'Open your private folder',
        // The folder path is built on press, from the current user's name alone.
        onClick: () => dispatch(makeActionForOpenPathInFilesTab(privateFolderWithUsers([you]))),
      }}
      picture="icon-illustration-secure-116-96"
      pictureStyle={styles.safe}
    />
  ) : (
    <Card
      color="blueDarker"
      lines={['This conversation is end-to-end encrypted.']}
      link={{
        color: 'blueLighterOrWhite',
        label: 'Read more',
        onClick: () => openURL(`https://${docsHost}/docs/chat/crypto`),
      }}
      picture="icon-illustration-encrypted-116-96"
    />
  )
}

export const MakeTeam = () => {
  const {open} = useNavigate()
  const conversationIDKey = use(ConvoIDContext)
  // Only opens the dialog and hands it the conversation.
  const nameTeam = () => open({props: {conversationIDKey}, selected: 'chatShowNewTeamDialog'})
  return (
    <Card
      color="greenDarker"
      lines={['Make it a team? You’ll be able to add and delete members as you wish.']}
      link={{color: 'whiteOrWhite', label: 'Enter a team name', onClick: nameTeam}}
      picture="icon-illustration-teams-80"
    />
  )
}

const useStyles = styleSheetCreate(colors => ({
  card: {
    borderRadius,
    justifyContent: 'space-between',
    marginHorizontal: globalMargins.small,
    marginTop: globalMargins.small,
    overflow: 'hidden',
    width: 288,
  },
  line: {color: colors.whiteOrWhite, maxWidth: 126},
  link: {alignItems: 'center', flexDirection: 'row', gap: globalMargins.xtiny},
  picture: {marginRight: globalMargins.tiny},
  // Its shadow reaches below the words.
  safe: {marginLeft: -65, marginTop: -20},
  words: {...padding(globalMargins.small), flexShrink: 1},
}))
