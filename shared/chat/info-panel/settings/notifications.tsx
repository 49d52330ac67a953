/*
 * Edits a conversation's notification settings, held as two separate confirmed settings: the mute
 * switch, and a group of three preferences. Muting hides the preferences but does not alter them.
 * A change to one preference travels up as a partial object, is merged over the current three and
 * saved with them, while the errors and saving states of both settings share one heading.
 */
import {Box2, Checkbox, Icon, RadioButton, Text} from '@/common-adapters'
import {createMuteConversation, createUpdateNotificationSettings} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {type ConversationMeta, getMeta, type NotificationsType} from '@/constants/chat'
import {useColors} from '@/styles'
import {useConfirmedSetting} from '@/util/use-confirmed-setting'
import {Setting} from './setting'

type Prefs = Pick<
  ConversationMeta,
  'notificationsDesktop' | 'notificationsGlobalIgnoreMentions' | 'notificationsMobile'
>

/**
 * Strips the meta down to the three fields saved here. useConfirmedSetting compares values deeply,
 * so a new object on each call does no harm, but an extra field would: an unrelated change in the
 * meta would look like a changed setting, and could keep the chosen value from matching the one
 * sent back.
 */
const prefsOf = ({
  notificationsDesktop,
  notificationsGlobalIgnoreMentions,
  notificationsMobile,
}: Prefs): Prefs => ({
  notificationsDesktop,
  notificationsGlobalIgnoreMentions,
  notificationsMobile,
})

export const Notifications = ({conversationIDKey}: OfConversation) => {
  const colors = useColors()
  const mute = useConfirmedSetting(
    state => getMeta(state, conversationIDKey).isMuted,
    muted => createMuteConversation({conversationIDKey, muted})
  )
  const prefs = useConfirmedSetting(
    state => prefsOf(getMeta(state, conversationIDKey)),
    chosen => createUpdateNotificationSettings({...chosen, conversationIDKey})
  )
  // The two settings save independently, so both can have failed; the mute's error is then the one
  // shown.
  return (
    <Setting error={mute.error ?? prefs.error} saving={mute.saving || prefs.saving} title="Notifications">
      <Box2 direction="horizontal" gap="tiny">
        <Checkbox checked={mute.value} label="Mute all notifications" onCheck={mute.set} />
        <Icon color={colors.black_20} type="iconfont-shh" />
      </Box2>
      {!mute.value && (
        <UnmutedNotificationPrefs
          prefs={prefs.value}
          onChange={change => prefs.set({...prefs.value, ...change})}
        />
      )}
    </Setting>
  )
}

const UnmutedNotificationPrefs = ({
  onChange,
  prefs,
}: {
  /**
   * Receives the changed fields alone. The parent fills in the others from the current
   * preferences, so choosing 'never' for mobile leaves the desktop level standing.
   */
  onChange: (change: Partial<Prefs>) => void
  prefs: Prefs
}) => {
  // A level of any activity already takes in these mentions, so the checkbox goes away when both
  // devices have it, and names the other device when one has. Desktop on 'onAnyActivity' with
  // mobile on 'never' gives a label ending in "(mobile)".
  const desktopHearsAll = prefs.notificationsDesktop === 'onAnyActivity'
  const mobileHearsAll = prefs.notificationsMobile === 'onAnyActivity'
  return (
    <>
      {!(desktopHearsAll && mobileHearsAll) && (
        <Checkbox
          // Despite its name the flag is set while these mentions notify.
          checked={!prefs.notificationsGlobalIgnoreMentions}
          labelComponent={
            <Text type="Body">
              Ignore <Text type="BodySemibold">@here</Text> and <Text type="BodySemibold">@channel</Text>{' '}
              mentions
              {desktopHearsAll && ' (mobile)'}
              {mobileHearsAll && ' (desktop)'}
            </Text>
          }
          onCheck={ignore => onChange({notificationsGlobalIgnoreMentions: !ignore})}
        />
      )}
      <Levels
        level={prefs.notificationsDesktop}
        title="Desktop notifications"
        onSelect={notificationsDesktop => onChange({notificationsDesktop})}
      />
      <Levels
        level={prefs.notificationsMobile}
        title="Mobile notifications"
        onSelect={notificationsMobile => onChange({notificationsMobile})}
      />
    </>
  )
}

/**
 * The first of each pair is stored and compared, the second is shown. The const assertion keeps
 * the first a literal type, which onSelect needs for a NotificationsType.
 */
const levels = [
  ['onAnyActivity', 'On any activity'],
  ['onWhenAtMentioned', 'Only when @mentioned'],
  ['never', 'Never'],
] as const

interface LevelsProps {
  level: NotificationsType
  onSelect: (level: NotificationsType) => void
  title: string
}

const Levels = ({level, onSelect, title}: LevelsProps) => (
  <Box2 gapStart direction="vertical" gap="xtiny" role="radiogroup">
    <Text heading type="BodySmallSemibold">
      {title}
    </Text>
    {levels.map(([one, label]) => (
      <RadioButton key={one} label={label} selected={one === level} onSelect={() => onSelect(one)} />
    ))}
  </Box2>
)
