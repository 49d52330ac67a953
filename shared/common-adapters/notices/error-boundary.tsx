import {Component, type ErrorInfo, type ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import logger from '@/engine/logger'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {Icon} from '../icon'
import {Box} from '../layout/box'
import {ScrollView} from '../layout/scroll-view'
import {Text} from '../text/text'

interface Failure {
  componentStack: string
  message: string
  name: string
  stack: string
}

interface ErrorBoundaryProps {
  children?: ReactNode
  /** Draws a button that closes the error screen. */
  closeOnClick?: () => void
  /** Stands in for the error screen, where that is too much. */
  fallback?: ReactNode
  fallbackStyle?: StyleProp<ViewStyle>
}

interface ErrorBoundaryState {
  info?: Failure
}

const describe = ({message, name, stack = ''}: Error, componentStack = ''): Failure => ({
  componentStack,
  message,
  name,
  stack,
})

/** Shows an error screen in place of what can't be drawn, until it is given something else to draw. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  static getDerivedStateFromError = (error: Error): ErrorBoundaryState => ({info: describe(error)})

  override state: ErrorBoundaryState = {}

  override componentDidCatch(error: Error, {componentStack}: ErrorInfo) {
    const info = describe(error, componentStack ?? '')
    logger.error('Got boundary error:', error, info.componentStack)
    this.setState({info})
  }

  override componentDidUpdate({children}: ErrorBoundaryProps, {info}: ErrorBoundaryState) {
    // An error that came with these children stays.
    if (info && children !== this.props.children) this.setState({info: undefined})
  }

  override render() {
    const {children, closeOnClick, fallback, fallbackStyle} = this.props
    const {info} = this.state
    if (!info) return children
    return fallback ?? <Fallback closeOnClick={closeOnClick} info={info} style={fallbackStyle} />
  }
}

interface FallbackProps {
  closeOnClick?: () => void
  info: Failure
  style?: StyleProp<ViewStyle>
}

const Fallback = ({closeOnClick, info, style}: FallbackProps) => {
  const styles = useStyles()
  return (
    <Box style={[styles.screen, style]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text type="Header">Something went wrong...</Text>
        <Text center style={styles.advice} type="Body">
          Please submit a bug report by going into Settings / Feedback
        </Text>
        <Text style={styles.title} type="BodySmall">
          Error details
        </Text>
        <Text selectable style={styles.message} type="BodySmall">
          {`${info.name}: ${info.message}`}
        </Text>
        <Trace text={info.stack} title="Stack trace" />
        <Trace text={info.componentStack} title="Component stack trace" />
      </ScrollView>
      {closeOnClick && (
        <Icon
          hint="Close"
          padding="xsmall"
          style={styles.close}
          type="iconfont-close"
          onClick={closeOnClick}
        />
      )}
    </Box>
  )
}

const Trace = ({text, title}: {text: string; title: string}) => {
  const styles = useStyles()
  return (
    <>
      <Text style={styles.title} type="BodySmall">
        {title}
      </Text>
      <ScrollView nestedScrollEnabled style={styles.trace}>
        <Text selectable type="BodySmall">
          {text.trim()}
        </Text>
      </ScrollView>
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  advice: {marginVertical: 10},
  close: {position: 'absolute', right: 0, top: 0},
  content: {...globalStyles.flexBoxCenter, flexGrow: 1, padding: globalMargins.medium},
  message: {margin: 10},
  screen: {height: '100%', width: '100%'},
  title: {marginBottom: 10, marginTop: 20},
  trace: {
    backgroundColor: colors.blueGrey,
    borderRadius: 6,
    flexGrow: 0,
    maxHeight: 100,
    padding: 10,
    width: '100%',
  },
}))
