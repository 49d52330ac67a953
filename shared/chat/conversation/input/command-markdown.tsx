/*
 * Looks up the help for this conversation's command and draws it as Markdown, with an optional
 * title above a body that scrolls. Without help in the store it draws nothing.
 */
import {use} from 'react'
import {Box, Markdown, ScrollView} from '@/common-adapters'
import type {ConversationIDKey} from '@/constants/chat'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {MaxInputAreaContext} from '../max-input-area'

/**
 * Lets the user select text in the body's paragraphs; the title is rendered without it.
 */
const selectable = {paragraph: {userSelect: 'text'}} as const

/** Explains the command that is being typed. */
export const CommandMarkdown = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const styles = useStyles()
  const help = useSelector(state => state.chat2.commandMarkdownMap.get(conversationIDKey))
  // The panel takes at most half of the room for the input: with 400 available, title and body
  // together get 200, and a longer body scrolls.
  const maxHeight = use(MaxInputAreaContext) / 2
  if (!help) return null
  return (
    <Box style={[styles.panel, {maxHeight}]}>
      {!!help.title && (
        <Box style={styles.title}>
          <Markdown>{help.title}</Markdown>
        </Box>
      )}
      <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
        <Markdown styleOverride={selectable}>{help.body}</Markdown>
      </ScrollView>
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  body: {padding: globalMargins.tiny},
  panel: {borderColor: colors.black_10, borderTopWidth: 1},
  title: {
    backgroundColor: colors.blueGrey,
    paddingHorizontal: globalMargins.tiny,
    paddingVertical: globalMargins.xtiny,
  },
}))
