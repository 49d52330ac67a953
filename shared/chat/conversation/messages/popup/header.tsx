import type {ComponentProps} from 'react'
import {Avatar, Box2, ConnectedUsernames, Icon, PopupHeaderText, Text} from '@/common-adapters'
import {createShowUserProfile} from '@/constants/actions/profile'
import {createClearModals} from '@/constants/actions/route-tree'
import {getMapUnfurl} from '@/constants/chat'
import type {SentMessage} from '@/constants/chat/records/message'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {formatTimeForPopup, formatTimeForRevoked} from '@/util/format-time'

const iconOf = (message: SentMessage) => {
  const device = message.deviceType === 'mobile' ? 'phone' : 'computer'
  if (message.deviceRevokedAt) return `icon-fancy-revoked-${device}-mobile-226-96` as const
  if (device === 'phone' && getMapUnfurl(message)) return 'icon-fancy-location-phone-mobile-226-96'
  return `icon-fancy-encrypted-${device}-mobile-226-96` as const
}

export const MessagePopupHeader = ({message}: {message: SentMessage}) => {
  const colors = useColors()
  return (
    <SenderHeader
      color={message.deviceRevokedAt ? colors.black_50 : colors.greenDarkOrGreen}
      icon={iconOf(message)}
      message={message}
      title={'ENCRYPTED\u00a0& SIGNED'}
    />
  )
}

interface SenderHeaderProps {
  color: string
  icon: ComponentProps<typeof Icon>['type']
  message: SentMessage
  note?: string
  title: string
}

/** Who sent a message, from where and when. */
export const SenderHeader = ({color, icon, message, note, title}: SenderHeaderProps) => {
  const styles = useStyles()
  const colors = useColors()
  const {author, botUsername, deviceName, deviceRevokedAt, timestamp} = message
  const isYours = useSelector(({config}) => config.username === author)
  return (
    <>
      <Box2 noShrink alignItems="center" direction="vertical" style={styles.header}>
        <Icon type={icon} />
        <Text style={{color}} type="BodySmall">
          {title}
        </Text>
        <Person lead="by" username={author} />
        <Text center type="BodySmall">
          {'from device\u00a0'}
          <Text type="BodySmallSemibold">{deviceName}</Text>
        </Text>
        {message.type === 'text' && !!botUsername && (
          <Person lead="also encrypted for" username={botUsername} />
        )}
        {!!note && <Text type="BodySmall">{note}</Text>}
        <Text type="BodySmall">{formatTimeForPopup(timestamp)}</Text>
      </Box2>
      {!!deviceRevokedAt && (
        <PopupHeaderText backgroundColor={colors.blue} color={colors.whiteOrWhite} style={styles.revoked}>
          {`${isYours ? 'You' : author} revoked this device on ${formatTimeForRevoked(deviceRevokedAt)}.`}
        </PopupHeaderText>
      )}
    </>
  )
}

const Person = ({lead, username}: {lead: string; username: string}) => {
  const dispatch = useDispatch()
  // The profile opens below the modal screens, and so below this menu.
  const showProfile = () => {
    dispatch(createClearModals())
    dispatch(createShowUserProfile({username}))
  }
  return (
    <Box2 direction="horizontal" gap="xtiny">
      <Text type="BodySmall">{lead}</Text>
      <Avatar size={16} username={username} onClick={showProfile} />
      <ConnectedUsernames
        colorYou
        type="BodySmallBold"
        usernames={username}
        withProfileCardPopup={false}
        onUsernameClicked={showProfile}
      />
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  header: {paddingBottom: globalMargins.tiny, paddingHorizontal: globalMargins.small},
  revoked: {flexShrink: 0},
}))
