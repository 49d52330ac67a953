import type {ReactNode} from 'react'
import {Box} from '@/common-adapters'
import type {RouteOptions} from '@/constants/routes/route-table'
import {globalStyles, useColors} from '@/styles'

/** Of a page whose name stands in its content. */
export const pageOptions: RouteOptions = {headerShadowVisible: false, title: ''}

export const Page = ({children}: {children: ReactNode}) => {
  const colors = useColors()
  return <Box style={[globalStyles.flexOne, {backgroundColor: colors.white}]}>{children}</Box>
}
