import type {ActionMap, ActionType, AnyAction} from '@/constants/actions'
import type {RouteName} from '@/constants/routes/route-params'
import type {RpcResponse} from '@/engine/types'
import {getVisibleScreen, type NavState} from '@/router-v2/navigation'
import type {ListenerApi} from '@/util/listener'

/** In place of an answer: the user says no. */
export const refuse = Symbol('refuse')

type Reply<Answer> = Answer | typeof refuse | undefined
type Answers<Answer> = {readonly [Type in ActionType]?: (action: ActionMap[Type]) => Reply<Answer>}

export interface Prompt<Answer> {
  /** What the user's actions answer. One that gives nothing leaves the prompt waiting. */
  answer: Answers<Answer>
  /** A newer prompt of this name takes the place of this one. */
  name: string
  /** Runs before the service learns of it, whatever the reason. */
  onRefused?: () => void
  /** Where the user is asked. Opening it is up to the caller. */
  page?: RouteName
  /** For a question whose no is an answer, and not the error "Input canceled". */
  refusal?: Answer
  refusedBy?: ReadonlyArray<ActionType>
}

const holds = (state: NavState | undefined, page: RouteName): boolean =>
  !!state?.routes.some(route => route.name === page || holds(route.state, page))

/** The page has gone, by whatever way. One that is only out of sight has not. */
export const closesPage = (action: AnyAction, page: RouteName) =>
  action.type === 'route-tree:onNavChanged' &&
  holds(action.payload.prev, page) &&
  !holds(action.payload.next, page)

const replacesPage = (action: AnyAction, page: RouteName) => {
  if (action.type !== 'route-tree:navigateAppend' || !action.payload.replace) return false
  const last = action.payload.path.at(-1)
  return getVisibleScreen()?.name === page && (typeof last === 'object' ? last.selected : last) !== page
}

const replyTo = <Answer, Type extends ActionType>(
  answers: Answers<Answer>,
  type: Type,
  action: ActionMap[Type]
) => answers[type]?.(action)

/** What refuses each prompt that waits, by its name. Each store has its own. */
const waitingIn = new WeakMap<ListenerApi['getState'], Map<string, () => void>>()

/**
 * Keeps a question of the service open until the user answers it. It is refused when its page goes, a newer
 * prompt has its name, the user signs out or the `api` ends. A page that is replaced refuses nothing: the flow
 * has moved on.
 */
export const holdPrompt = <Answer>(
  api: ListenerApi,
  response: RpcResponse<Answer>,
  {answer, name, onRefused, page, refusal, refusedBy = []}: Prompt<NoInfer<Answer>>
) => {
  const waiting = waitingIn.get(api.getState) ?? new Map<string, () => void>()
  waitingIn.set(api.getState, waiting)
  let isOpen = true
  let callOff = () => {}
  const settle = (reply: Answer | typeof refuse) => {
    if (!isOpen) return
    isOpen = false
    callOff()
    if (waiting.get(name) === decline) waiting.delete(name)
    if (reply !== refuse) return response.result(reply)
    onRefused?.()
    if (refusal === undefined) response.error()
    else response.result(refusal)
  }
  const decline = () => settle(refuse)
  if (!api.isLive()) return decline()
  waiting.get(name)?.()
  waiting.set(name, decline)
  callOff = api.onEnd(decline)

  let watched = page
  api.take(action => {
    if (!isOpen) return true
    if (watched && replacesPage(action, watched)) watched = undefined
    const isRefused =
      action.type === 'common:resetStore' ||
      refusedBy.includes(action.type) ||
      (watched && closesPage(action, watched))
    const reply = isRefused ? refuse : replyTo(answer, action.type, action)
    if (reply !== undefined) settle(reply)
    return !isOpen
  })
}
