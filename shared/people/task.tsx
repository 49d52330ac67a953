import {Button, Icon, Markdown, Text} from '@/common-adapters'
import type {TodoItem} from '@/constants/people/state'
import {useDispatch, useSelector} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import openURL from '@/util/open-url'
import {PeopleItem} from './item'
import {buttonsOf} from './task-buttons'

/** Something that the user's account still lacks. */
export const Task = ({todo}: {todo: TodoItem}) => {
  const dispatch = useDispatch()
  const username = useSelector(({config}) => config.username)
  const buttons = buttonsOf(todo, username).map(({steps, url, ...button}) => (
    <Button
      key={button.label}
      small
      {...button}
      onClick={() => {
        if (url) openURL(url)
        dispatchAll(dispatch, steps)
      }}
    />
  ))
  if (!buttons.length) return null
  return (
    <PeopleItem badged={todo.badged} buttons={buttons} icon={<Icon type={todo.icon} />}>
      <Markdown>{todo.instructions}</Markdown>
      {todo.todoType === 'legacyEmailVisibility' && (
        <Text type="BodySmall">Your email will never appear on your public profile.</Text>
      )}
    </PeopleItem>
  )
}
