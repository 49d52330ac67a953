import type {Action} from '@/util/action'
import {globalFailure} from '@/util/global-failure'
import type {ListenerApi} from '@/util/listener'

/** What shows a failure on the page where it was asked for; once that has gone, it is told above every screen. */
export const onPage = ({place}: ListenerApi, problem: unknown, show: Action) =>
  place.isOpen() ? show : globalFailure(problem)
