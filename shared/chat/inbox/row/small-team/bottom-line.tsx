import {Box2, Meta, Text} from '@/common-adapters'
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
export const BottomLine = ({
  decoration,
  draft,
  isUnread,
  obstacle,
  snippet,
  someoneWasReset,
}: BottomLineProps) => {
  const colors = useColors()
  const styles = useStyles()
  if (!someoneWasReset && !obstacle && !draft)
    return <Snippet decoration={decoration} isUnread={isUnread} text={snippet} />

  const content = () => {
    if (obstacle === 'rekey') return <Meta backgroundColor={colors.red} title="rekey needed" />
    if (obstacle === 'reset')
      return (
        <Text lineClamp={1} style={styles.lockedOut} type="BodySmallSemibold">
          You are locked out.
        </Text>
      )
    if (draft)
      return (
        <>
          <Text style={styles.draft} type="BodySmall">
            Draft:
          </Text>
          <Snippet text={draft} />
        </>
      )
    if (obstacle === 'decrypting') return <Meta backgroundColor={colors.blue} title="decrypting..." />
    return <Snippet decoration={decoration} isUnread={isUnread} text={snippet} />
  }
  return (
    <Box2 direction="horizontal" gap="xtiny">
      {someoneWasReset && <Meta backgroundColor={colors.red} title="reset" />}
      {content()}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  draft: {color: colors.orange, flexShrink: 0},
  lockedOut: {color: colors.red, fontSize: 14, lineHeight: 19},
}))
