/*
 * Draws the picture for an upload state, in a box that the caller may style.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {Box, Icon} from '@/common-adapters'
import {globalMargins} from '@/styles'

/**
 * The keys also form the type of the `uploadIcon` prop, so a state added here is accepted there.
 */
const pictures = {
  'awaiting-to-upload': 'icon-addon-file-uploading-offline',
  uploading: 'icon-addon-file-uploading',
  'uploading-stuck': 'icon-addon-file-uploading-error',
} as const

export const UploadIcon = ({
  style,
  uploadIcon,
}: {
  style?: StyleProp<ViewStyle>
  uploadIcon: keyof typeof pictures
}) => (
  <Box style={style}>
    <Icon style={size} type={pictures[uploadIcon]} />
  </Box>
)

const size = {height: globalMargins.small, width: globalMargins.small}
