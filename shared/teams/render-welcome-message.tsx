import {Markdown} from '@/common-adapters'
import type {TeamWelcomeMessage} from '@/constants/teams/state'
import {computeWelcomeMessageText} from '@/constants/teams/welcome-message'

/** What a team greets new members with, without its blank lines. */
export const renderWelcomeMessage = (message: TeamWelcomeMessage, cannotWrite: boolean) => (
  <Markdown>{computeWelcomeMessageText(message, cannotWrite).replace(/^\s*\n/gm, '')}</Markdown>
)
