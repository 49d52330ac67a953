import {ClickableBox, Icon, ScrollView} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import type {EmojiSection} from './sections'

interface Props {
  active?: IconType
  onSelect: (icon: IconType) => void
  sections: ReadonlyArray<EmojiSection>
}

export const Bookmarks = ({active, onSelect, sections}: Props) => {
  const colors = useColors()
  const styles = useStyles()
  const firsts = sections.filter(({icon}, index) => icon !== sections[index - 1]?.icon)
  return (
    <ScrollView
      horizontal
      contentContainerStyle={styles.content}
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
    >
      {firsts.map(({icon, title}) => (
        <ClickableBox
          key={icon}
          aria-label={title}
          aria-selected={icon === active}
          role="tab"
          style={[styles.bookmark, icon === active && styles.active]}
          onClick={() => onSelect(icon)}
        >
          <Icon color={icon === active ? colors.blue : colors.black_50} type={icon} />
        </ClickableBox>
      ))}
    </ScrollView>
  )
}

const useStyles = styleSheetCreate(colors => ({
  active: {backgroundColor: colors.blue_10},
  bar: {flexGrow: 0, flexShrink: 0},
  bookmark: {...globalStyles.flexBoxCenter, flexGrow: 1, height: 40, minWidth: 34},
  content: {flexGrow: 1, paddingHorizontal: globalMargins.tiny},
}))
