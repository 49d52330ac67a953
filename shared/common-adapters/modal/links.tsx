import {Icon} from '../icon'
import {ProgressIndicator} from '../progress-indicator'
import {Text} from '../text'

// What stands in the corners of a modal's header.

interface HeaderLinkProps {
  isFaded?: boolean
  label: string
  onClick?: () => void
  waiting?: boolean
}

export const HeaderLink = ({isFaded, label, onClick, waiting}: HeaderLinkProps) =>
  waiting ? (
    <ProgressIndicator />
  ) : (
    <Text style={isFaded && {opacity: 0.4}} type="BodyBigLink" onClick={onClick}>
      {label}
    </Text>
  )

export const CancelLink = ({onClick}: {onClick: () => void}) => (
  <HeaderLink label="Cancel" onClick={onClick} />
)

export const BackArrow = ({onClick}: {onClick: () => void}) => (
  <Icon hint="Back" padding="tiny" type="iconfont-arrow-left" onClick={onClick} />
)
