import type {ReactNode} from 'react'
import {Avatar, Box2} from '@/common-adapters'
import {globalMargins} from '@/styles'

/** A form below the picture of whom it is about. Without a name that is a placeholder. */
export const UserCard = ({children, username}: {children: ReactNode; username?: string}) => (
  <Box2 fullWidth direction="vertical" gap="small" style={card}>
    <Box2 alignSelf="center" direction="vertical">
      <Avatar lighterPlaceholders size={96} username={username} />
    </Box2>
    {children}
  </Box2>
)

const card = {paddingTop: globalMargins.small}
