/*
 * Holds the centred column used by the join screens and the message shown once the user is in a
 * team.
 */
import type {ReactNode} from 'react'
import {Box2, Icon, Text} from '@/common-adapters'
import {globalMargins} from '@/styles'

export const Centered = ({children}: {children: ReactNode}) => (
  <Box2
    centerChildren
    direction="vertical"
    gap="small"
    style={{flexGrow: 1, overflow: 'hidden', padding: globalMargins.medium}}
  >
    {children}
  </Box2>
)

/**
 * An empty `teamname` drops the heading and leaves the icon and the text, so callers may pass a
 * name they do not have.
 */
export const Success = ({teamname}: {teamname: string}) => (
  <Centered>
    <Icon type="icon-illustration-welcome-96" />
    {!!teamname && <Text center type="Header">{`You’ve joined ${teamname}!`}</Text>}
    <Text center type="Body">
      The team may take a tiny while to appear as an admin needs to come online. But you’re in.
    </Text>
  </Centered>
)
