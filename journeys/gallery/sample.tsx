import type {ReactNode} from 'react'
import {Box2, Text} from '@/common-adapters'

interface Props {
  children: ReactNode
  title: string
}

/** A few things of one kind under their name. */
export const Sample = ({children, title}: Props) => (
  <Box2 fullWidth direction="vertical" gap="tiny">
    <Text type="BodyTinySemibold">{title}</Text>
    {children}
  </Box2>
)
