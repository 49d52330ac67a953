import {useEffect, useState} from 'react'
import {Box2, Icon, Text} from '@/common-adapters'
import {styleSheetCreate} from '@/styles'

interface Props {
  allowFeedback?: boolean
  /** Why it goes no further. */
  failed?: string
  onFeedback?: () => void
  /** Given when it is for the user to try again. */
  onRetry?: () => void
  status?: string
}

/** Fills the window until there is something to show in it. */
export const Splash = ({allowFeedback = true, failed, onFeedback, onRetry, status}: Props) => {
  const styles = useStyles()
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), 7000)
    return () => clearTimeout(timer)
  }, [])
  return (
    <Box2 centerChildren direction="vertical" gap="small" style={styles.screen}>
      <Icon type={onRetry ? 'icon-zarnith-logo-logged-out-80' : 'icon-zarnith-logo-80'} />
      <Icon type="icon-zarnith-wordmark-128-48" />
      {status && <Text type="BodySmall">{status}</Text>}
      {failed && (
        <>
          <Text center type="BodySmall">
            Oops, we had a problem communicating with our services. This might be because you lost
            connectivity.
          </Text>
          <Text center type="BodySmall">{`(${failed})`}</Text>
        </>
      )}
      {onRetry && (
        <Text type="BodyPrimaryLink" onClick={onRetry}>
          Reload
        </Text>
      )}
      {allowFeedback && (isLate || onRetry) && onFeedback && (
        <Text type="BodyPrimaryLink" onClick={onFeedback}>
          Send us feedback
        </Text>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  screen: {backgroundColor: colors.white, flex: 1, padding: 32},
}))
