/*
 * Shows a small animated badge for the progress of a message being sent. The message comes from
 * the store, a short timer tells encrypting from sending, and the two together make up the name of
 * the animation. Nothing here checks whether the message has already been sent, so whoever mounts
 * the badge must take it away then.
 */
import {use, useEffect, useState} from 'react'
import {Animation, Box} from '@/common-adapters'
import {getMessage, isTextOrAttachment} from '@/constants/chat'
import {DarkModeContext, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {ConvoIDContext, OrdinalContext} from './contexts'

const encryptingTime = 600

/**
 * The age is checked once, at mount. A message 200 ms old starts as encrypting and stays so for a
 * further 600 ms, while one 700 ms old starts as sending. A later change of timestamp has no
 * effect.
 */
const useEncrypting = (timestamp: number) => {
  const [isEncrypting, setEncrypting] = useState(() => Date.now() - timestamp < encryptingTime)
  useEffect(() => {
    if (!isEncrypting) return undefined
    const timeout = setTimeout(() => setEncrypting(false), encryptingTime)
    return () => clearTimeout(timeout)
  }, [isEncrypting])
  return isEncrypting
}

/** Tells how far a message of the user's has got, until the service has taken it. */
export const SendIndicator = () => {
  const styles = useStyles()
  const isDark = use(DarkModeContext)
  const conversationIDKey = use(ConvoIDContext)
  const ordinal = use(OrdinalContext)
  const message = useSelector(state => getMessage(state, conversationIDKey, ordinal))
  // The hook has to run before the return below. A missing message counts as written at time 0,
  // which is too old to be encrypting.
  const isEncrypting = useEncrypting(message?.timestamp ?? 0)
  if (!message || !isTextOrAttachment(message)) return null

  const {errorReason, exploding, submitState} = message
  const hasFailed = submitState === 'failed' || !!errorReason
  // An exploding message that has failed says so in words only.
  if (hasFailed && exploding) return null
  const step = isEncrypting ? 'Encrypting' : 'Sending'
  // An exploding message on its way gives "SendingExploding", for instance, and in dark mode
  // "darkMessageStatusSendingExploding". An error needs no exploding form, as that case has
  // returned above. The const assertions keep these names exact for the type checker.
  const status = hasFailed ? 'Error' : exploding ? (`${step}Exploding` as const) : step
  return (
    <Box aria-label={hasFailed ? 'Not sent' : 'Sending'} role="img" style={styles.badge}>
      <Animation
        animationType={isDark ? `darkMessageStatus${status}` : `messageStatus${status}`}
        style={styles.animation}
      />
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  animation: {height: 20, width: 20},
  badge: {
    backgroundColor: colors.white,
    borderRadius: 10,
    height: 20,
    position: 'absolute',
    right: 8,
    top: 3,
    width: 20,
  },
}))
