import {type RefObject, useRef, useState} from 'react'
import {shallowEqual} from 'react-redux'
import {Box, type PlainInput, useTimeout} from '@/common-adapters'
import type {ConversationIDKey} from '@/constants/chat'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useEvent} from '@/util/container'
import {ConvOverlayPortal} from '../../conv-overlay'
import {ChannelsList} from './channels'
import {CommandsList} from './commands'
import {EmojiList} from './emoji'
import {UsersList} from './users'
import {getWordAtCursor, type SuggestorKind, standardTransformer} from './word'

const lists = {channels: ChannelsList, commands: CommandsList, emoji: EmojiList, users: UsersList}

/** A list comes and goes at once, but its rows wait this long, so that they never hold up a letter. */
const betweenQuickLetters = 100

interface Options {
  conversationIDKey: ConversationIDKey
  /** The input takes the whole room, so that the list has to lie over its text. */
  expanded: boolean
  input: RefObject<PlainInput | null>
  inputHeight: number
}

/** Offers ways to finish the word that is being typed. The input has to tell whenever its text or cursor changes. */
export const useSuggestors = ({conversationIDKey, expanded, input, inputHeight}: Options) => {
  const styles = useStyles()
  const isTyped = useRef(false)
  const [active, setActive] = useState<{filter: string; kind: SuggestorKind; marker: string}>()

  const read = () => {
    const field = input.current
    const written = isTyped.current && field?.isFocused() ? field : undefined
    const word = written && getWordAtCursor({selection: written.getSelection(), text: written.value})
    return word ? {filter: word.filter, kind: word.kind, marker: word.marker} : undefined
  }
  const follow = useEvent(() => {
    const next = read()
    if (!shallowEqual(active, next)) setActive(next)
  })
  const followSoon = useTimeout(follow, betweenQuickLetters)
  const check = useEvent(() => {
    const marker = read()?.marker
    if (marker !== active?.marker) follow()
    else if (marker) followSoon()
  })
  // Text and cursor are told of one after the other.
  const checkTrigger = useTimeout(check, 1)

  const onSelected = (replacement: string) =>
    input.current?.transformText(info => {
      const word = getWordAtCursor(info)
      return word ? standardTransformer(`${replacement} `, info.text, word.position) : info
    }, true)

  const List = active && lists[active.kind]
  return {
    checkTrigger,
    /** A text that has come back by itself, such as one that could not be sent, needs no help. */
    onTextChanged: (typed: boolean) => {
      isTyped.current = typed
      checkTrigger()
    },
    popup: active && List && (
      <ConvOverlayPortal>
        <Box style={[styles.room, expanded ? styles.overText : {bottom: inputHeight}]}>
          <List
            conversationIDKey={conversationIDKey}
            filter={active.filter}
            marker={active.marker}
            onSelected={onSelected}
          />
        </Box>
      </ConvOverlayPortal>
    ),
  }
}

const useStyles = styleSheetCreate(() => ({
  overText: {bottom: 95, top: 95},
  room: {...globalStyles.fillAbsolute, justifyContent: 'flex-end', pointerEvents: 'box-none'},
}))
