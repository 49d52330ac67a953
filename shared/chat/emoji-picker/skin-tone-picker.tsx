import {Box, ClickableBox, Text} from '@/common-adapters'
import {skinTones} from '@/common-adapters/emoji/data'
import {type EmojiSkinTone, SkinToneToDotColor} from '@/constants/chat'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'

interface Props {
  currentSkinTone?: EmojiSkinTone
  expanded: boolean
  onExpandChange: (expanded: boolean) => void
  setSkinTone: (tone: EmojiSkinTone) => void
}

const names = ['Default', 'Light', 'Medium-light', 'Medium', 'Medium-dark', 'Dark']

export const SkinTonePicker = ({
  currentSkinTone = skinTones[0],
  expanded,
  onExpandChange,
  setSkinTone,
}: Props) => {
  const styles = useStyles()
  const dot = (tone: EmojiSkinTone, size: number) => (
    <Box style={{backgroundColor: SkinToneToDotColor(tone), borderRadius: size, height: size, width: size}} />
  )
  if (!expanded)
    return (
      <ClickableBox role="button" style={styles.collapsed} onClick={() => onExpandChange(true)}>
        {dot(currentSkinTone, 16)}
        <Text type="BodySmallSemibold">Skin tone</Text>
      </ClickableBox>
    )
  return (
    <Box role="radiogroup" style={styles.tones}>
      {skinTones.map((tone, index) => (
        <ClickableBox
          key={tone}
          aria-checked={tone === currentSkinTone}
          aria-label={`${names[index]} skin tone`}
          role="radio"
          style={[styles.tone, tone === currentSkinTone && styles.current]}
          onClick={() => {
            setSkinTone(tone)
            onExpandChange(false)
          }}
        >
          {dot(tone, 28)}
        </ClickableBox>
      ))}
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  collapsed: {alignItems: 'center', flexDirection: 'row', gap: globalMargins.tiny, height: 44},
  current: {backgroundColor: colors.white, borderColor: colors.black_20, borderWidth: 1},
  tone: {...globalStyles.flexBoxCenter, borderRadius: 20, height: 40, width: 40},
  tones: {flex: 1, flexDirection: 'row', justifyContent: 'space-between'},
}))
