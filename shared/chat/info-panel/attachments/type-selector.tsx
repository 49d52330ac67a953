import {Box, ClickableBox, Text} from '@/common-adapters'
import {GalleryItemTyp} from '@/constants/protocol/chat1/enums'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'

const views = [
  [GalleryItemTyp.media, 'Media'],
  [GalleryItemTyp.doc, 'Docs'],
  [GalleryItemTyp.link, 'Links'],
] as const

interface Props {
  onSelect: (viewType: GalleryItemTyp) => void
  selected: GalleryItemTyp
}

export const AttachmentTypeSelector = ({onSelect, selected}: Props) => {
  const styles = useStyles()
  return (
    <Box style={styles.frame}>
      <Box role="tablist" style={styles.control}>
        {views.map(([viewType, label], index) => (
          <ClickableBox
            key={label}
            aria-selected={viewType === selected}
            role="tab"
            style={[styles.segment, index > 0 && styles.later, viewType === selected && styles.selected]}
            onClick={() => onSelect(viewType)}
          >
            <Text style={viewType === selected ? styles.selectedLabel : styles.label} type="BodySemibold">
              {label}
            </Text>
          </ClickableBox>
        ))}
      </Box>
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  control: {
    borderColor: colors.blue,
    borderRadius,
    borderWidth: 1,
    flexDirection: 'row',
    maxWidth: 460,
    overflow: 'hidden',
    width: '100%',
  },
  frame: {alignItems: 'center', padding: globalMargins.small},
  label: {color: colors.blueDarkOrBlueLight},
  later: {borderLeftColor: colors.blue, borderLeftWidth: 1},
  segment: {alignItems: 'center', borderRadius: 0, flex: 1, height: 38, justifyContent: 'center'},
  selected: {backgroundColor: colors.blue},
  selectedLabel: {color: colors.whiteOrWhite},
}))
