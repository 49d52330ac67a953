import {Component, type ReactNode} from 'react'
import logger from '@/engine/logger'
import {Text} from '../text/text'
import {plainWords} from './plain-words'

interface GuardProps {
  children: ReactNode
  text?: string
}

interface GuardState {
  hasError: boolean
  text?: string
}

/** Shows a text as it stands when it can't be drawn, and tries again with the next one. */
export class Guard extends Component<GuardProps, GuardState> {
  static getDerivedStateFromError = () => ({hasError: true})

  static getDerivedStateFromProps = ({text}: GuardProps, state: GuardState) =>
    text === state.text ? null : {hasError: false, text}

  override state: GuardState = {hasError: false}

  override componentDidCatch(error: Error) {
    // The error may quote the text, which is nobody else's business.
    logger.error('Error rendering markdown')
    logger.debug('Error rendering markdown', error)
  }

  override render() {
    const {children, text = ''} = this.props
    return this.state.hasError ? <Text type="Body">{plainWords(text)}</Text> : children
  }
}
