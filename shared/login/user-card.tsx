import type {ReactNode} from 'react'
import {Avatar, Box2, SpokenTitle} from '@/common-adapters'
import {globalMargins} from '@/styles'

interface UserCardProps {
  avatarSize?: 64 | 96
  children: ReactNode
  /** Of a page that shows none. */
  title?: string
  username?: string
}

/** A form below the picture of whom it is about. Without a name that is a placeholder. */
export const UserCard = ({avatarSize = 96, children, title, username}: UserCardProps) => {
  const picture = <Avatar lighterPlaceholders size={avatarSize} username={username} />
  return (
    <Box2 fullWidth direction="vertical" gap="small" style={card}>
      <Box2 alignSelf="center" direction="vertical">
        {title ? <SpokenTitle title={title}>{picture}</SpokenTitle> : picture}
      </Box2>
      {children}
    </Box2>
  )
}

const card = {paddingTop: globalMargins.small}
