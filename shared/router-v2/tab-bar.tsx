/*
 * Draws the phone's tabs with their badges and turns presses into navigation. The bar passes one
 * press handler to its buttons, each of which reads its own badge from the store. A press is first
 * emitted as an event that the tab's screens can prevent, and only then dispatched as a change of
 * tab.
 */
import type {BottomTabBarProps} from '@react-navigation/bottom-tabs'
import {CommonActions, getFocusedRouteNameFromRoute} from '@react-navigation/native'
import {memo, useEffect, useState} from 'react'
import {Keyboard} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import type {IconType} from '@/common-adapters/icon'
import {Glyph} from '@/common-adapters/icon/glyph'
import {Badge, badgeHint} from '@/common-adapters/labels/badge'
import {Box} from '@/common-adapters/layout/box'
import {NativePressable} from '@/common-adapters/presses/native-pressable'
import {createTabLongPress} from '@/constants/actions/route-tree'
import {getUploadIconForFilesTab} from '@/constants/fs/status'
import {type PhoneTab, phoneTabs, settingsTabChildrenPhone} from '@/constants/tabs'
import type {RootState} from '@/reducers'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useEvent, useSelector} from '@/util/container'
import {useScreens} from './use-screens'

/**
 * The bar shows icons alone, so the label is what a screen reader gets. As a Record over PhoneTab,
 * this fails to compile when a new tab has no entry.
 */
const looks: Readonly<Record<PhoneTab, {icon: IconType; label: string}>> = {
  'tabs.chatTab': {icon: 'iconfont-nav-2-chat', label: 'Chat'},
  'tabs.fsTab': {icon: 'iconfont-nav-2-files', label: 'Files'},
  'tabs.peopleTab': {icon: 'iconfont-nav-2-people', label: 'People'},
  'tabs.settingsTab': {icon: 'iconfont-nav-2-hamburger', label: 'More'},
  'tabs.teamsTab': {icon: 'iconfont-nav-2-teams', label: 'Teams'},
}

/** The areas below "More" have no tab of their own to count on. */
const badgeOf = ({notifications, push}: RootState, tab: PhoneTab) => {
  if (tab === 'tabs.fsTab') return 0
  const areas = tab === 'tabs.settingsTab' ? settingsTabChildrenPhone : [tab]
  // An area without an entry counts as 0. For "More" with areas at 2 and 1 and no push permission,
  // the sum starts at 1 and ends at 4.
  const counts = areas.map(area => notifications.navBadges.get(area) ?? 0)
  const missing = tab === 'tabs.settingsTab' && !push.hasPermissions ? 1 : 0
  return counts.reduce((sum, count) => sum + count, missing)
}

const useKeyboardShown = () => {
  const [isShown, setShown] = useState(false)
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setShown(false)),
    ]
    // The listeners belong to the app-wide Keyboard module, so they would outlive the bar and set
    // the state of a component that is gone.
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [])
  return isShown
}

/** Out of the way while the user writes, or reads a conversation. */
export const TabBar = ({navigation, state}: BottomTabBarProps) => {
  const styles = useStyles()
  const {bottom} = useSafeAreaInsets()
  const isKeyboardShown = useKeyboardShown()
  const focused = state.routes[state.index]
  const press = useEvent((tab: PhoneTab) => {
    // The event is aimed at one route's key, so the screens of other tabs don't hear it.
    const target = state.routes.find(({name}) => name === tab)?.key
    // A second press takes the tab's stack back to its start, which the stack does itself.
    const event = navigation.emit({canPreventDefault: true, target, type: 'tabPress'})
    // The focused tab needs no dispatch. For another, `target` names this navigator by its key, so
    // that no other navigator handles the action.
    if (target !== focused?.key && !event.defaultPrevented)
      navigation.dispatch({...CommonActions.navigate(tab), target: state.key})
  })
  // This return has to stay below the hooks above, which must run on every render, hidden or not.
  // The route name comes from the stack nested in the focused tab, so a conversation in a tab
  // behind doesn't hide the bar.
  if (isKeyboardShown || (focused && getFocusedRouteNameFromRoute(focused) === 'chatConversation'))
    return null
  return (
    <Box role="tablist" style={[styles.bar, {paddingBottom: bottom}]}>
      {state.routes.map(({key, name}) => {
        // Route names are plain strings. Looking them up narrows them to PhoneTab, and a route
        // that is no known tab gets no button.
        const tab = phoneTabs.find(known => known === name)
        return tab && <TabButton key={key} isFocused={key === focused?.key} tab={tab} onPress={press} />
      })}
    </Box>
  )
}

/** Files shows no number, only whether something is on its way up. */
const FilesTabBadge = () => {
  const styles = useStyles()
  const uploadIcon = useSelector(state => getUploadIconForFilesTab(state.fs.badge))
  const screens = useScreens()
  // On the web the screens arrive later than the bar, so the icon waits for them even if an upload
  // is already under way.
  return uploadIcon && screens ? <screens.UploadIcon style={styles.upload} uploadIcon={uploadIcon} /> : null
}

interface TabButtonProps {
  isFocused: boolean
  onPress: (tab: PhoneTab) => void
  tab: PhoneTab
}

/**
 * With memo a change of tab redraws just the two buttons whose `isFocused` flips, provided that
 * `onPress` keeps its identity.
 */
const TabButton = memo(({isFocused, onPress, tab}: TabButtonProps) => {
  const dispatch = useDispatch()
  const colors = useColors()
  const styles = useStyles()
  // The selector yields a number, so a store change that leaves this tab's sum alone compares as
  // equal.
  const badge = useSelector(state => badgeOf(state, tab))
  const {icon, label} = looks[tab]
  return (
    <NativePressable
      accessibilityHint={badgeHint(badge)}
      aria-label={label}
      aria-selected={isFocused}
      role="tab"
      style={styles.tab}
      onLongPress={() => dispatch(createTabLongPress({tab}))}
      onPress={() => onPress(tab)}
    >
      <Glyph color={colors.whiteOrWhite} fontSize={32} style={!isFocused && styles.faint} type={icon} />
      {badge > 0 && <Badge badgeNumber={badge} badgeStyle={styles.badge} />}
      {tab === 'tabs.fsTab' && <FilesTabBadge />}
    </NativePressable>
  )
})

const useStyles = styleSheetCreate(colors => ({
  // Without a side it stands in the middle, from where three digits have room beside the icon.
  badge: {position: 'absolute', top: 3, transform: [{translateX: 18}]},
  bar: {...globalStyles.flexBoxRow, backgroundColor: colors.blueDarkOrGreyDarkest},
  faint: {opacity: 0.6},
  tab: {
    ...globalStyles.flexBoxCenter,
    flex: 1,
    paddingVertical: 6,
  },
  upload: {bottom: globalMargins.tiny, position: 'absolute', transform: [{translateX: 12}]},
}))
