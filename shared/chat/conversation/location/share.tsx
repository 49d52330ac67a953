/*
 * Follows the user's position while the app is in front and shows it on a map, with buttons that
 * send it to the conversation. The watch is started with `dispatch`, and the screen reads the
 * position from `lastCoord` in the state. A button hands a `/location` command to `sendCommand`,
 * which closes the modal and then sends the command as a message. If the permission is denied, an
 * explanation and a way to the settings take the place of the map.
 */
import {useEffect, useRef, useState} from 'react'
import {Box2, Button, Modal, Text} from '@/common-adapters'
import {createOpenAppSettings} from '@/constants/actions/config'
import {isLocationDenied, watchPositionForMap} from '@/constants/chat/location'
import type {ScreenProps} from '@/constants/routes/route-table'
import {dimensionHeight, globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {LocationMap} from './map'
import {useLocationModal} from './use-location-modal'

/**
 * The keys go into the command as they are: `1h` sends `/location live 1h`. Their order here is
 * the order of the buttons.
 */
const durations = {'15m': '15 minutes', '1h': '1 hour', '8h': '8 hours'}

/** Shows where the user is, and offers to tell a conversation: once, or for a while. */
export const LocationPopup = ({route}: ScreenProps<'chatLocationPreview'>) => {
  const {conversationIDKey} = route.params
  const styles = useStyles()
  const dispatch = useDispatch()
  const {header, mapOf, sendCommand} = useLocationModal(conversationIDKey)
  const you = useSelector(({config}) => config.username)
  const coord = useSelector(({chat2}) => chat2.lastCoord)
  const locationDenied = useSelector(state => isLocationDenied(state, conversationIDKey))
  // Holds the accuracy back until a map has been seen. It isn't set back later, so the label then
  // follows each new `coord`.
  const [mapLoaded, setMapLoaded] = useState(false)
  const isInFront = useSelector(({config}) => config.appFocused)
  // Tells the first watch of this screen from those after a return to the app. As a ref it
  // outlives the effect's runs and causes no render.
  const hasAsked = useRef(false)
  useEffect(() => {
    // In the background nothing is watched. `isInFront` is a dependency, so leaving the app runs
    // the cleanup and coming back starts a new watch.
    if (!isInFront) return undefined
    // Whoever has refused it can only allow it in the phone's settings, and comes back from there.
    const watch = watchPositionForMap(dispatch, conversationIDKey, hasAsked.current)
    hasAsked.current = true
    return () => {
      // The stop function arrives by promise. If the screen closes before that, the watch is still
      // ended as soon as the promise resolves.
      watch.then(stop => stop())
    }
  }, [conversationIDKey, dispatch, isInFront])

  // Shared by the live buttons and the single one, so a denied permission disables them all
  // together.
  const button = {disabled: locationDenied, fullWidth: true, style: styles.button}
  const content = (
    <Box2 fullWidth direction="vertical" gap="tiny">
      {Object.entries(durations).map(([code, words]) => (
        <Button
          key={code}
          {...button}
          label={`Share location for ${words}`}
          mode="Secondary"
          subLabel="Live location"
          onClick={() => sendCommand(`/location live ${code}`)}
        />
      ))}
      <Button
        {...button}
        label="Send current location"
        subLabel={mapLoaded ? `Accurate to ${coord?.accuracy ?? 0} meters` : undefined}
        onClick={() => sendCommand('/location')}
      />
    </Box2>
  )
  return (
    <Modal noScrollView footer={{content}} header={header}>
      {locationDenied ? (
        <Box2 centerChildren direction="vertical" gap="small" style={styles.denied}>
          <Text center style={styles.deniedText} type="Body">
            Location permission denied.
          </Text>
          <Text center style={styles.deniedText} type="Body">
            Enable location for Zarnith to see your current position.
          </Text>
          <Button label="Open settings" onClick={() => dispatch(createOpenAppSettings())} />
        </Box2>
      ) : (
        <LocationMap
          mapSrc={coord ? mapOf(coord, dimensionHeight - 320, you) : ''}
          onLoad={() => setMapLoaded(true)}
        />
      )}
    </Modal>
  )
}

const useStyles = styleSheetCreate(colors => ({
  button: {height: 53},
  denied: {flex: 1, padding: globalMargins.medium},
  deniedText: {color: colors.redDarkOrRed},
}))
