import type {ReactNode} from 'react'
import {Avatar, Box2, ConnectedUsernames, Text} from '@/common-adapters'
import {globalMargins} from '@/styles'

interface Props {
  fullName?: string
  label?: ReactNode
  username: string
}

/** Whom a menu is about. */
export const MenuHeader = ({fullName, label, username}: Props) => (
  <Box2 alignItems="center" direction="vertical" gap="xtiny" style={{padding: globalMargins.small}}>
    <Avatar size={64} username={username} />
    <ConnectedUsernames colorFollowing type="BodyBold" usernames={username} />
    {!!fullName && (
      <Text center lineClamp={2} type="BodySmall">
        {fullName}
      </Text>
    )}
    {typeof label === 'string' ? (
      <Text center type="BodySmall">
        {label}
      </Text>
    ) : (
      label
    )}
  </Box2>
)
