import {useEffect, useState} from 'react'
import {
  Banner,
  Box2,
  Checkbox,
  ErrorBanner,
  Icon,
  ProgressIndicator,
  Text,
  useBackPress,
  useHeldPage,
} from '@/common-adapters'
import {createForgetPaperKey} from '@/constants/actions/devices'
import {createClearModals} from '@/constants/actions/route-tree'
import {waitingKey} from '@/constants/devices'
import {centered, SignupScreen} from '@/login/frame'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useTimeout} from '@/util/use-timers'

/** How long the service may keep the user on this page. */
const patience = 10_000

/** Shows a new paper key, for the only time. */
export const NewPaperKey = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const phrase = useSelector(({devices}) => devices.newPaperkey).stringValue()
  const error = useSelector(({devices}) => devices.paperKeyError)
  const [isOverdue, setIsOverdue] = useState(false)
  const startClock = useTimeout(() => setIsOverdue(true), patience)
  useEffect(startClock, [startClock])
  const waiting = useAnyWaiting(waitingKey) && !isOverdue
  const [isWritten, setIsWritten] = useState(false)
  useEffect(() => () => void dispatch(createForgetPaperKey()), [dispatch])
  const close = () => dispatch(createClearModals())
  // A slip of the thumb must not lose the words, nor those that are still to come: the key is made anyway.
  useBackPress(() => (phrase ? isWritten : error || isOverdue) && close())
  // What has gone wrong must be read, too: the key may exist.
  useHeldPage(!!phrase || !!error || !isOverdue)
  if (error && !phrase)
    return (
      <SignupScreen
        noBackground
        banners={<ErrorBanner error={error} />}
        buttons={[{label: 'Close', onClick: close, type: 'Dim'}]}
        contentContainerStyle={centered}
      >
        <Icon type="icon-paper-key-revoke-64" />
        <Text center type="Header">
          We couldn't create a paper key.
        </Text>
      </SignupScreen>
    )
  if (!phrase)
    return (
      <SignupScreen
        noBackground
        buttons={isOverdue ? [{label: 'Close', onClick: close, type: 'Dim'}] : undefined}
        contentContainerStyle={centered}
      >
        <Icon type="icon-paper-key-64" />
        <Text center type="Header">
          Generating a paper key...
        </Text>
        <ProgressIndicator type="Large" />
        {isOverdue && (
          <Text center type="Body">
            This is taking longer than usual. If you leave now, the key may still be made, but you won't see
            its words: revoke it if it turns up among your devices.
          </Text>
        )}
      </SignupScreen>
    )
  return (
    <SignupScreen
      noBackground
      banners={error && <Banner color="yellow">{error}</Banner>}
      buttons={[{disabled: !isWritten, label: 'Done', onClick: close, waiting}]}
      contentContainerStyle={centered}
    >
      <Icon type="icon-paper-key-64" />
      <Text center type="Header">
        Paper key generated!
      </Text>
      <Text center type="Body">
        Here is your unique paper key, it will allow you to perform important Zarnith tasks in the future.
        This is the only time you'll see this so be sure to write it down.
      </Text>
      <Box2 centerChildren fullWidth direction="vertical" style={styles.frame}>
        <Text center selectable style={styles.phrase} type="Terminal">
          {phrase}
        </Text>
      </Box2>
      <Checkbox
        checked={isWritten}
        disabled={waiting}
        label="Yes, I wrote this down."
        onCheck={setIsWritten}
      />
    </SignupScreen>
  )
}

const useStyles = styleSheetCreate(colors => ({
  frame: {
    borderColor: colors.blue,
    borderRadius,
    borderWidth: 2,
    minHeight: 120,
    padding: globalMargins.medium,
  },
  phrase: {color: colors.black, fontSize: 18, lineHeight: 28},
}))
