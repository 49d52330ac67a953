import {useIsFocused} from '@react-navigation/native'
import {useState} from 'react'
import {useInterval} from '@/util/use-timers'
import {Icon} from '../icon'
import {BackKey} from '../keys/back-key'
import {ProgressIndicator} from '../loading/progress-indicator'
import {ClickableBox} from '../presses/clickable-box'
import {touchSlop} from '../presses/touch-slop'
import {Text} from '../text/text'
import {useHeldPage} from './use-held-page'

// What stands in the corners of a modal's header.

interface HeaderLinkProps {
  isFaded?: boolean
  /** For a way out: what runs can't be called back, so neither the link nor the back key leaves. */
  isLocked?: boolean
  label: string
  onClick?: () => void
  waiting?: boolean
}

export const HeaderLink = ({isFaded, isLocked, label, onClick, waiting}: HeaderLinkProps) =>
  waiting ? (
    <ProgressIndicator />
  ) : (
    <>
      <ClickableBox
        aria-disabled={isLocked || !onClick}
        hitSlop={touchSlop(24, 36)}
        role="button"
        style={(isFaded || isLocked) && {opacity: 0.4}}
        onClick={isLocked ? undefined : onClick}
      >
        <Text type="BodyBigLink">{label}</Text>
      </ClickableBox>
      {isLocked && <BackLock />}
    </>
  )

/** Keeps the user on the page: the back key does nothing, and what comes from outside waits. */
export const BackLock = () => {
  useHeldPage(useIsFocused())
  return <BackKey />
}

/** How long a call may keep the user on its page: one that never ends must not do so for good. */
const patience = 20_000

/** Whether the page of a call that can't be called back must not be left yet. */
export const useLock = (isRunning = false) => {
  const [isOverdue, setIsOverdue] = useState(false)
  if (isOverdue && !isRunning) setIsOverdue(false)
  useInterval(() => setIsOverdue(true), isRunning ? patience : undefined)
  return isRunning && !isOverdue
}

interface CancelLinkProps extends Pick<HeaderLinkProps, 'isLocked' | 'onClick'> {
  /** For a page with a lock of its own that has given way: what goes on can be left, but not called back. */
  isOverdue?: boolean
}

export const CancelLink = ({isLocked, isOverdue, onClick}: CancelLinkProps) => {
  const isShut = useLock(isLocked)
  const goesOn = isOverdue || (isLocked && !isShut)
  return <HeaderLink isLocked={isShut} label={goesOn ? 'Close' : 'Cancel'} onClick={onClick} />
}

export const BackArrow = ({onClick}: {onClick: () => void}) => (
  <Icon hint="Back" padding="tiny" type="iconfont-arrow-left" onClick={onClick} />
)
