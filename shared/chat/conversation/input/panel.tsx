/*
 * Frames whatever the caller puts inside: a title bar on top, then the content with a close icon
 * to its right. It holds no state and doesn't hide itself; `onClose` tells the owner, who has to
 * stop rendering it.
 */
import type {ReactNode} from 'react'
import {Box2, Icon, Text} from '@/common-adapters'
import {globalMargins, styleSheetCreate} from '@/styles'

interface Props {
  children: ReactNode
  closeHint: string
  onClose: () => void
  title: string
}

/** Stands above the input with something that the user has begun. */
export const Panel = ({children, closeHint, onClose, title}: Props) => {
  const styles = useStyles()
  return (
    <Box2 direction="vertical" style={styles.panel}>
      <Box2 direction="horizontal" style={styles.title}>
        <Text type="BodySmallSemibold">{title}</Text>
      </Box2>
      <Box2 alignItems="flex-start" direction="horizontal" gap="tiny" style={styles.content}>
        <Box2 direction="vertical" gap="xtiny" style={styles.words}>
          {children}
        </Box2>
        <Icon
          hint={closeHint}
          padding="tiny"
          sizeType="Small"
          style={styles.close}
          type="iconfont-remove"
          onClick={onClose}
        />
      </Box2>
    </Box2>
  )
}

/**
 * `words` takes the width that the icon leaves, so long content can't push the icon out. The
 * negative margin makes up for the icon's own padding and brings its drawing in line with the edge
 * of the content.
 */
const useStyles = styleSheetCreate(colors => ({
  close: {marginRight: -globalMargins.tiny},
  content: {paddingHorizontal: globalMargins.tiny, paddingVertical: globalMargins.tiny},
  panel: {borderColor: colors.black_10, borderTopWidth: 1},
  title: {
    backgroundColor: colors.blueGrey,
    paddingHorizontal: globalMargins.tiny,
    paddingVertical: globalMargins.xtiny,
  },
  words: {flex: 1},
}))
