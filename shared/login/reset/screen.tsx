import type {ComponentProps} from 'react'
import {ErrorBanner, Icon} from '@/common-adapters'
import {useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {centered, SignupScreen} from '../frame'

interface Props extends ComponentProps<typeof SignupScreen> {
  icon: ComponentProps<typeof Icon>['type']
}

/** A step of a reset, with what has gone wrong in it. */
export const ResetScreen = ({banners, children, icon, title = 'Account reset', ...frame}: Props) => {
  const colors = useColors()
  const error = useSelector(({autoreset}) => autoreset.error)
  return (
    <SignupScreen
      noBackground
      banners={error.trim() ? <ErrorBanner error={error} /> : banners}
      contentContainerStyle={centered}
      // What runs can be left after a while, but not called back.
      leftActionText={frame.isLocked ? 'Close' : 'Cancel'}
      title={title}
      {...frame}
    >
      <Icon color={colors.black} fontSize={48} type={icon} />
      {children}
    </SignupScreen>
  )
}
