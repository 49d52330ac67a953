import {useRef} from 'react'
import type {ScrollView as PlatformScrollView} from 'react-native'
import {Avatar, Box, ConnectedUsernames, Icon, ScrollView, Text} from '@/common-adapters'
import {keepFocus} from '@/common-adapters/inputs/keep-focus'
import type {TeamBuildingUser} from '@/constants/team-building'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDepChangeEffect} from '@/util/hooks'
import {e164ToDisplay} from '@/util/phone-numbers'

interface TeamBoxProps {
  goButtonLabel: string
  onRemove: (user: TeamBuildingUser) => void
  teamSoFar: ReadonlyArray<TeamBuildingUser>
}

/** The people picked so far. */
export const TeamBox = ({goButtonLabel, onRemove, teamSoFar}: TeamBoxProps) => {
  const styles = useStyles()
  const strip = useRef<PlatformScrollView>(null)
  // The new bubble has its place only a frame later.
  useDepChangeEffect(() => {
    requestAnimationFrame(() => strip.current?.scrollToEnd({animated: true}))
  }, [teamSoFar.at(-1)?.id])
  return (
    <Box {...keepFocus} style={styles.strip}>
      <ScrollView ref={strip} horizontal bounces={false} contentContainerStyle={styles.bubbles}>
        {teamSoFar.map(user => (
          <UserBubble key={user.id} user={user} onRemove={() => onRemove(user)} />
        ))}
        {teamSoFar.length === 1 && (
          <Text style={styles.prompt} type="BodyTiny">
            {`Keep adding people, or click ${goButtonLabel} when done.`}
          </Text>
        )}
      </ScrollView>
    </Box>
  )
}

const titleOfStranger = ({serviceId, username}: TeamBuildingUser) =>
  serviceId === 'phone' ? e164ToDisplay(username.replace(/^\+?/, '+')) : `${username}@${serviceId}`

const UserBubble = ({onRemove, user}: {onRemove: () => void; user: TeamBuildingUser}) => {
  const colors = useColors()
  const styles = useStyles()
  const username = user.serviceId === 'zarnith' ? user.username : user.serviceMap.zarnith || undefined
  const title = username ?? titleOfStranger(user)
  return (
    <Box style={styles.bubble}>
      <Avatar size={48} username={username} />
      {username ? (
        <ConnectedUsernames colorFollowing lineClamp={1} type="BodyTinyBold" usernames={username} />
      ) : (
        <Text center lineClamp={2} style={styles.title} type="BodyTinyBold">
          {/* Where a line may end, rather than in the middle of a word. */}
          {title.replaceAll('@', '\u200b@')}
        </Text>
      )}
      <Icon
        color={colors.black_50_on_white}
        fontSize={14}
        hint={`Remove ${title}`}
        style={styles.remove}
        type="iconfont-close"
        onClick={onRemove}
      />
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  bubble: {alignItems: 'center', gap: globalMargins.xtiny, paddingHorizontal: globalMargins.xtiny, width: 91},
  bubbles: {alignItems: 'flex-start', padding: globalMargins.tiny},
  prompt: {alignSelf: 'center', maxWidth: 200},
  remove: {
    ...globalStyles.flexBoxCenter,
    backgroundColor: colors.white,
    borderRadius: 11,
    height: 22,
    position: 'absolute',
    right: 12,
    top: -2,
    width: 22,
  },
  strip: {borderBottomColor: colors.black_10, borderBottomWidth: 1, flexShrink: 0, minHeight: 90},
  title: {color: colors.black, maxWidth: '100%'},
}))
