import {useState} from 'react'
import {Pressable, useColorScheme, useWindowDimensions} from 'react-native'
import {Box2, ScrollView, Text} from '@/common-adapters'
import {AlertHost} from '@/common-adapters/popups/alert-host'
import {PopupRoot} from '@/common-adapters/popups/portal'
import {DarkModeContext, globalMargins, globalStyles, hairlineWidth, styleSheetCreate} from '@/styles'
import {type Section, sections} from './sections'

/** One section after the other on a phone's width; both themes side by side where there is room. */
export const Gallery = () => {
  const [isChanged, setChanged] = useState(false)
  const dark = (useColorScheme() === 'dark') !== isChanged
  const [title, setTitle] = useState(() => decodeURIComponent(window.location.hash.slice(1)))
  const isWide = useWindowDimensions().width >= 800
  const section = sections.find(candidate => candidate.title === title) ?? sections[0]
  const choose = (next: string) => {
    window.history.replaceState(null, '', `#${encodeURIComponent(next)}`)
    setTitle(next)
  }
  return (
    <DarkModeContext value={dark}>
      <Box2 direction="vertical" style={globalStyles.flexOne}>
        <Header chosen={section?.title} onChoose={choose} onChangeTheme={() => setChanged(!isChanged)} />
        <Box2 fullWidth direction="horizontal" alignItems="stretch" style={globalStyles.flexOne}>
          {section && <Page key={section.title} section={section} />}
          {section && isWide && (
            <DarkModeContext value={!dark}>
              <Page key={section.title} section={section} />
            </DarkModeContext>
          )}
        </Box2>
      </Box2>
      <PopupRoot />
      <AlertHost />
    </DarkModeContext>
  )
}

interface HeaderProps {
  chosen?: string
  onChangeTheme: () => void
  onChoose: (title: string) => void
}

const Header = ({chosen, onChangeTheme, onChoose}: HeaderProps) => {
  const styles = useStyles()
  return (
    <Box2 fullWidth direction="vertical" style={styles.header}>
      <Box2 fullWidth direction="horizontal" style={styles.title}>
        <Text type="Header">Gallery</Text>
        <Text type="BodySmallSemiboldPrimaryLink" onClick={onChangeTheme}>
          Change theme
        </Text>
      </Box2>
      <ScrollView horizontal contentContainerStyle={styles.tabs} showsHorizontalScrollIndicator={false}>
        {sections.map(({title}) => (
          <Pressable
            key={title}
            aria-selected={title === chosen}
            role="tab"
            style={[styles.tab, title === chosen && styles.chosen]}
            onPress={() => onChoose(title)}
          >
            <Text type={title === chosen ? 'BodySmallSemiboldPrimaryLink' : 'BodySmallSemibold'}>
              {title}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </Box2>
  )
}

const Page = ({section}: {section: Section}) => {
  const styles = useStyles()
  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.page}>
      <section.Samples />
    </ScrollView>
  )
}

const useStyles = styleSheetCreate(colors => ({
  chosen: {borderBottomColor: colors.blueDarkOrBlueLight},
  content: {
    gap: globalMargins.mediumLarge,
    padding: globalMargins.small,
    paddingBottom: globalMargins.xlarge,
  },
  header: {
    backgroundColor: colors.white,
    borderBottomColor: colors.black_10,
    borderBottomWidth: hairlineWidth,
  },
  page: {backgroundColor: colors.white, flex: 1},
  tab: {
    borderBottomColor: 'transparent',
    borderBottomWidth: 2,
    paddingBottom: globalMargins.tiny,
    paddingTop: globalMargins.xtiny,
  },
  tabs: {gap: globalMargins.small, paddingHorizontal: globalMargins.small},
  title: {
    justifyContent: 'space-between',
    paddingBottom: globalMargins.xtiny,
    paddingHorizontal: globalMargins.small,
    paddingTop: globalMargins.small,
  },
}))
