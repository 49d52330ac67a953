/*
 * Follows a draft as it is typed and pushes help for the slash command in it. Each call compares
 * the text with the one before, so that what an earlier command opened can be closed again.
 */
import type {World} from '../world'
import {describeCommand} from './commands'
import {findGifs} from './gifs'
import type {Conversation} from './state'

/** A command is answered from the blank after its name on. */
const read = (text: string) => {
  // "/giphy cats" gives giphy and cats, while "/giphy" without a blank matches nothing and leaves
  // both empty.
  const [, name = '', rest = ''] = /^\/(\w+) ([\s\S]*)$/.exec(text) ?? []
  return {name, rest}
}

/** Shows the user what the command that is being written will do. */
export const answerDraft = (world: World, {id: convID}: Conversation, before: string, text: string) => {
  const was = read(before).name
  const {name, rest} = read(text)
  if (name === 'giphy' || was === 'giphy')
    world.push('chat.1.chatUi.chatGiphyToggleResultWindow', {
      clearInput: false,
      convID,
      show: name === 'giphy',
    })
  if (name === 'giphy') {
    const galleryUrl = `http://${world.address}/gifs?${new URLSearchParams({conv: convID, q: rest, token: world.token})}`
    const results = findGifs(rest).map(title => ({title}))
    world.push('chat.1.chatUi.chatGiphySearchResults', {convID, results: {galleryUrl, results}})
  }
  // When a command has just been erased, this goes on and pushes an undefined md.
  if (!name && !was) return
  const command = name === 'giphy' ? undefined : describeCommand(name)
  const md = command && {body: command.description, title: `*/${name}* ${command.usage}`}
  world.push('chat.1.chatUi.chatCommandMarkdown', {convID, md})
}
