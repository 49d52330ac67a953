/*
 * Shows the map of a place that has been sent, with a button that opens it outside the app. Unlike
 * the sharing screen it takes its coordinate from the route and watches nothing.
 */
import {Box2, Button, Modal} from '@/common-adapters'
import type {ScreenProps} from '@/constants/routes/route-table'
import {dimensionHeight} from '@/styles'
import {openWebURL} from '@/util/open-url'
import {LocationMap} from './map'
import {useLocationModal} from './use-location-modal'

/** The place of a message, as large as the window. */
export const UnfurlMapPopup = ({route}: ScreenProps<'chatUnfurlMapPopup'>) => {
  // Without a default, a route that has no author would put the word "undefined" into the map's
  // address.
  const {author = '', conversationIDKey, coord, isAuthor, isLiveLocation, url} = route.params
  const {close, header, mapOf, sendCommand} = useLocationModal(conversationIDKey)
  const openOutside = () => {
    close()
    openWebURL(url)
  }
  // Only the author of a live location gets the second button. It needs no `close` of its own,
  // since `sendCommand` closes the modal before it sends.
  const content = (
    <Box2 fullWidth direction="vertical" gap="tiny">
      <Button fullWidth label="View on Google Maps" onClick={openOutside} />
      {isAuthor && isLiveLocation && (
        <Button
          fullWidth
          label="Stop sharing your location"
          mode="Secondary"
          type="Danger"
          onClick={() => sendCommand('/location stop')}
        />
      )}
    </Box2>
  )
  return (
    <Modal noScrollView footer={{content}} header={header}>
      <LocationMap mapSrc={mapOf(coord, dimensionHeight, author)} />
    </Modal>
  )
}
