import {Box2, Text} from '@/common-adapters'
import type {RouteOptions} from '@/constants/routes/route-table'
import {styleSheetCreate} from '@/styles'

interface Props {
  route: {name: string}
}

const tabTitles = new Map([
  ['chatRoot', 'Chats'],
  ['settingsRoot', 'More'],
])

/** "Team invite history" for "teamInviteHistory", "New chat" for "chatNewChat", "Feedback" for "settingsTabs.feedbackTab". */
const titleOf = (name: string) => {
  const words = name
    .replace(/^.*[.:]|^chat(?=[A-Z])/, '')
    .replace(/(Root|Tab)$/, '')
    .replace(/(?<=[a-z])[A-Z]/g, letter => ` ${letter.toLowerCase()}`)
  return tabTitles.get(name) ?? words.charAt(0).toUpperCase() + words.slice(1)
}

const ComingScreen = ({route}: Props) => {
  const styles = useStyles()
  return (
    <Box2 centerChildren direction="vertical" gap="tiny" style={styles.screen}>
      <Text type="Header">{titleOf(route.name)}</Text>
      <Text center type="BodySmall">
        This screen is on its way.
      </Text>
    </Box2>
  )
}
ComingScreen.navigationOptions = ({route}: Props): RouteOptions => ({
  headerShown: true,
  title: titleOf(route.name),
})

/** The entry of every route that has no screen of its own yet. */
export const comingScreen = {getScreen: () => ComingScreen}

const useStyles = styleSheetCreate(colors => ({
  screen: {backgroundColor: colors.white, flex: 1},
}))
