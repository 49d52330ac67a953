/*
 * Splits a name at its last dot and sets the parts side by side as two texts. The base may shrink
 * and is clamped to one line; the extension may not shrink.
 */
import type {ComponentProps} from 'react'
import type {StyleProp, TextStyle} from 'react-native'
import {AsWritten, Box, Text} from '@/common-adapters'
import {type FsPath, getPathName} from '@/constants/fs/paths'
import {styleSheetCreate} from '@/styles'

interface FilenameProps {
  /** Where there is no path. */
  filename?: string
  path?: FsPath
  selectable?: boolean
  style?: StyleProp<TextStyle>
  type: ComponentProps<typeof Text>['type']
}

/**
 * The extension keeps its dot and has at most 10 characters with it. So 'photo.jpeg' gives 'photo'
 * and '.jpeg', 'a.tar.gz' gives 'a.tar' and '.gz', and '.bashrc' gives an empty base. A longer
 * tail stays in the base.
 */
const splitFileNameAndExtension = (name: string) => {
  const dot = name.lastIndexOf('.')
  return dot < 0 || name.length - dot > 10 ? [name, ''] : [name.slice(0, dot), name.slice(dot)]
}

/** A long name is cut before its extension. */
export const Filename = ({filename = '', path, style, ...text}: FilenameProps) => {
  const styles = useStyles()
  const [base = '', extension] = splitFileNameAndExtension(path ? getPathName(path) : filename)
  return (
    <Box style={styles.line}>
      <Text {...text} lineClamp={1} style={[style, styles.base]}>
        <AsWritten>{base}</AsWritten>
      </Text>
      {!!extension && (
        <Text {...text} style={[style, styles.extension]}>
          {extension}
        </Text>
      )}
    </Box>
  )
}

const useStyles = styleSheetCreate(() => ({
  base: {flexShrink: 1},
  extension: {flexShrink: 0},
  line: {flexDirection: 'row', flexShrink: 1, maxWidth: '100%'},
}))
