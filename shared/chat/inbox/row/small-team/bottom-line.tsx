/*
 * Chooses the second line of a conversation's row. A badge for participants who were reset may
 * stand in front; behind it comes exactly one thing: an obstacle, a draft or the snippet.
 */
import {Box2, Meta, ResetMeta, Text} from '@/common-adapters'
import type {SnippetDecoration} from '@/constants/protocol/chat1/enums'
import {styleSheetCreate, useColors} from '@/styles'
import {Snippet} from './snippet'

interface BottomLineProps {
  decoration?: SnippetDecoration
  draft?: string
  isUnread?: boolean
  /** What keeps the user from reading the conversation. */
  obstacle?: 'decrypting' | 'rekey' | 'reset'
  snippet: string
  someoneWasReset?: boolean
}

/** What goes on in a conversation: its end, unless something matters more. */
export const BottomLine = ({someoneWasReset, ...content}: BottomLineProps) => {
  // The badge is added to the content and doesn't replace it, so a row can read RESET and then
  // REKEY NEEDED.
  if (!someoneWasReset) return <Content {...content} />
  return (
    <Box2 direction="horizontal" gap="xtiny">
      <ResetMeta />
      <Content {...content} />
    </Box2>
  )
}

const Content = ({decoration, draft, isUnread, obstacle, snippet}: BottomLineProps) => {
  const colors = useColors()
  const styles = useStyles()
  // The order of these returns is the order of importance. Rekey and reset come before the draft,
  // so a draft stays out of sight while either holds.
  if (obstacle === 'rekey') return <Meta backgroundColor={colors.red} title="rekey needed" />
  if (obstacle === 'reset')
    return (
      <Text lineClamp={1} style={styles.lockedOut} type="BodySmallSemibold">
        You are locked out.
      </Text>
    )
  if (draft)
    return (
      <Box2 direction="horizontal" gap="xtiny" style={styles.draft}>
        <Text style={styles.draftLabel} type="BodySmall">
          Draft:
        </Text>
        <Snippet text={draft} />
      </Box2>
    )
  // This is tested after the draft: what the user wrote can be shown even while the messages are
  // still being decrypted.
  if (obstacle === 'decrypting') return <Meta backgroundColor={colors.blue} title="decrypting..." />
  return <Snippet decoration={decoration} isUnread={isUnread} text={snippet} />
}

const useStyles = styleSheetCreate(colors => ({
  draft: {flexShrink: 1},
  draftLabel: {color: colors.orange, flexShrink: 0},
  lockedOut: {color: colors.red, fontSize: 14, lineHeight: 19},
}))
