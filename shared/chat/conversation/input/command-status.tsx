/*
 * Shows the status stored for a conversation as a coloured strip, and nothing when there is none.
 * The display type picks the colours, and the status's actions decide whether a link to the app's
 * settings is added. The strip has no timer: its close button dispatches the clearing of the
 * status, and the strip goes when the store no longer holds one.
 */
import {Box2, Icon, Text} from '@/common-adapters'
import {createClearCommandStatusInfo} from '@/constants/actions/chat'
import {createOpenAppSettings} from '@/constants/actions/config'
import type {ConversationIDKey} from '@/constants/chat'
import {UICommandStatusActionTyp, UICommandStatusDisplayTyp} from '@/constants/protocol/chat1'
import {type ColorName, globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

/**
 * The Record type demands an entry for each display type, so a new one without colours fails to
 * compile. These are names of colours, which the component looks up in the current theme.
 */
const looks: Record<UICommandStatusDisplayTyp, {background: ColorName; text: ColorName}> = {
  [UICommandStatusDisplayTyp.error]: {background: 'red', text: 'whiteOrWhite'},
  [UICommandStatusDisplayTyp.status]: {background: 'transparent', text: 'black'},
  [UICommandStatusDisplayTyp.warning]: {background: 'yellowLight', text: 'blackOrBlack'},
}

interface Props {
  conversationIDKey: ConversationIDKey
  /** Who or what it is about, where that isn't on view. */
  name?: string
}

/** What has become of the last thing that the user wanted here. */
export const CommandStatus = ({conversationIDKey, name}: Props) => {
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const status = useSelector(state => state.chat2.commandStatusMap.get(conversationIDKey))
  if (!status) return null
  const look = looks[status.displayType]
  // Text, link and close icon share this one colour, so that all stay readable on the chosen
  // background.
  const color = colors[look.text]
  return (
    <Box2
      alignItems="flex-start"
      direction="horizontal"
      gap="tiny"
      style={[styles.panel, {backgroundColor: colors[look.background]}]}
    >
      <Box2 direction="vertical" style={styles.words}>
        <Text style={{color}} type="BodySmall">
          {!!name && `${name}: `}
          {status.displayText}
        </Text>
        {status.actions?.includes(UICommandStatusActionTyp.appsettings) && (
          <Text
            standsAlone
            underline
            style={{color}}
            type="BodySmallSemiboldPrimaryLink"
            onClick={() => dispatch(createOpenAppSettings())}
          >
            View App Settings
          </Text>
        )}
      </Box2>
      <Icon
        color={color}
        hint="Close"
        padding="tiny"
        sizeType="Small"
        style={styles.close}
        type="iconfont-remove"
        onClick={() => dispatch(createClearCommandStatusInfo({conversationIDKey}))}
      />
    </Box2>
  )
}

/**
 * The negative margin on `close` offsets the icon's padding, which keeps a larger area to press
 * without making the strip taller. `words` takes the remaining width, so long text wraps beside
 * the icon.
 */
const useStyles = styleSheetCreate(colors => ({
  close: {margin: -globalMargins.tiny},
  panel: {
    borderColor: colors.black_20,
    borderTopWidth: 1,
    paddingHorizontal: globalMargins.tiny,
    paddingVertical: globalMargins.tiny,
  },
  words: {flex: 1},
}))
