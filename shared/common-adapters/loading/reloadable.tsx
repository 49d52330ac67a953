/*
 * Looks in the store for a network error among the calls that load a screen, and draws either the
 * screen or an error page in its place. The error page goes by itself: onReload starts the calls
 * again, and once the store no longer holds their error, the children are back. The same error
 * decides whether coming into view or waking tries again. Reload knows nothing of the calls, so it
 * can also stand alone with a reason and a handler.
 */
import {type ReactNode, useState} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import type {WaitingKey} from '@/constants/waiting'
import {isNetworkErr, type RPCError} from '@/engine/errors'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {openFeedback} from '@/util/open-feedback'
import {useInView, useOnWaking} from '@/util/use-in-view'
import {Button} from '../buttons/button'
import {HeaderHocHeader} from '../header'
import {Icon} from '../icon'
import {Box2} from '../layout/box'
import {ScrollView} from '../layout/scroll-view'
import {Text} from '../text/text'

interface ReloadableProps {
  children?: ReactNode
  /** Errors that it refuses don't replace the page, which may have something to show already. */
  errorFilter?: (error: RPCError) => boolean
  onBack?: () => void
  onReload: () => void
  /** Also loads the data each time the screen is opened or returned to. */
  reloadOnMount?: boolean
  /**
   * For the error page only; the children are drawn without it.
   */
  style?: StyleProp<ViewStyle>
  /**
   * Shows only together with onBack, since without that the error page has no header.
   */
  title?: string
  /** Of the calls that load the screen's data. */
  waitingKeys: WaitingKey
}

/** Around a screen with data of the service: offers to try again when the network kept them from loading. */
export const Reloadable = ({
  children,
  errorFilter = () => true,
  onReload,
  reloadOnMount,
  waitingKeys,
  ...page
}: ReloadableProps) => {
  // Takes one key or a list of them, and finds the first network error in their order. Other
  // errors are passed over and don't hide one under a later key. The arrays are new on each run,
  // but what comes out is the very error in the store, so an unchanged error causes no new
  // drawing.
  const error = useSelector(({waiting}) =>
    [waitingKeys]
      .flat()
      .flatMap(key => waiting.errors.get(key) ?? [])
      .find(({code}) => isNetworkErr(code))
  )
  const tryAgain = () => {
    // Goes by the error alone and not by errorFilter, so a failure that the page doesn't show is
    // tried again too.
    if (error) onReload()
  }
  useInView(reloadOnMount ? onReload : tryAgain)
  // Even with reloadOnMount, waking loads again only after a network error.
  useOnWaking(tryAgain)
  // While the error page shows, the children are unmounted, so state of their own begins anew when
  // they return.
  return error && errorFilter(error) ? (
    <Reload {...page} reason={error.message} onReload={onReload} />
  ) : (
    children
  )
}

interface ReloadProps extends Pick<ReloadableProps, 'onBack' | 'onReload' | 'style' | 'title'> {
  reason: string
}

/** What shows instead of a screen that couldn't load. */
export const Reload = ({onBack, onReload, reason, style, title}: ReloadProps) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const loggedIn = useSelector(({config}) => config.loggedIn)
  const [expanded, setExpanded] = useState(false)
  return (
    <Box2 fullHeight fullWidth direction="vertical" style={style}>
      {onBack && <HeaderHocHeader title={title} onBack={onBack} />}
      <ScrollView contentContainerStyle={styles.content} style={globalStyles.flexOne}>
        <Icon type="icon-illustration-zen-240-180" />
        <Text center type="Header">
          We're having a hard time loading this page.
        </Text>
        {expanded && (
          <Box2 fullWidth direction="vertical" style={styles.details}>
            <Text selectable type="Terminal">
              {reason}
            </Text>
          </Box2>
        )}
        <Text type="BodySecondaryLink" onClick={() => setExpanded(!expanded)}>
          {expanded ? 'Hide details' : 'Show details'}
        </Text>
        <Box2 direction="horizontal" gap="tiny">
          <Button label="Retry" mode="Secondary" onClick={onReload} />
          <Button
            label="Feedback"
            onClick={() => dispatchAll(dispatch, openFeedback(loggedIn, 'Oh no, a bug!'))}
          />
        </Box2>
      </ScrollView>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  content: {alignItems: 'center', flexGrow: 1, gap: globalMargins.small, padding: globalMargins.small},
  details: {backgroundColor: colors.blueDarker2, borderRadius, padding: globalMargins.small},
}))
