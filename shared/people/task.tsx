import {Button, Icon, Markdown, Text} from '@/common-adapters'
import type {TodoItem} from '@/constants/people/state'
import type {Action} from '@/util/action'
import {useDispatch, useSelector} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import openURL from '@/util/open-url'
import {useCall} from '@/util/use-call'
import {PeopleItem} from './item'
import {buttonsOf} from './task-buttons'

/** Something that the user's account still lacks. */
export const Task = ({todo}: {todo: TodoItem}) => {
  const dispatch = useDispatch()
  const username = useSelector(({config}) => config.username)
  const {error, submit, waiting} = useCall((call: Action) => call)
  const buttons = buttonsOf(todo, username).map(({call, steps = [], url, ...button}) => (
    <Button
      key={button.label}
      small
      {...button}
      waiting={!!call && waiting}
      onClick={() => {
        if (url) openURL(url)
        dispatchAll(dispatch, steps)
        if (call) submit(call)
      }}
    />
  ))
  // Has to stay below the hooks, which must run on every render.
  if (!buttons.length) return null
  return (
    <PeopleItem badged={todo.badged} buttons={buttons} error={error} icon={<Icon type={todo.icon} />}>
      <Markdown>{todo.instructions}</Markdown>
      {todo.todoType === 'legacyEmailVisibility' && (
        <Text type="BodySmall">Your email will never appear on your public profile.</Text>
      )}
    </PeopleItem>
  )
}
