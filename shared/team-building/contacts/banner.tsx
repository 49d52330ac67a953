import {useEffect} from 'react'
import {Banner, BannerParagraph, Box2, Button, Icon, Text} from '@/common-adapters'
import {createImportContactsLater, createLoadContactImportEnabled} from '@/constants/actions/settings'
import type {ServiceId} from '@/constants/team-building'
import {globalMargins, globalStyles, padding, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useDepChangeEffect} from '@/util/hooks'
import {useContactsProps} from './use-contacts-props'

interface ContactsBannerProps {
  /** Nobody is being looked for yet. The offer would leave a small phone no room for whom a search finds. */
  mayOffer: boolean
  /** Also called while the banner doesn't show. */
  onRedoSearch: () => void
  selectedService: ServiceId
}

export const ContactsBanner = ({mayOffer, onRedoSearch, selectedService}: ContactsBannerProps) => {
  const dispatch = useDispatch()
  const styles = useStyles()
  const {importEnabled, importError, importedCount = 0} = useSelector(({settings}) => settings.contacts)
  const {offer, onImportContacts} = useContactsProps()
  useEffect(() => {
    if (importEnabled === undefined) dispatch(createLoadContactImportEnabled())
  }, [dispatch, importEnabled])
  useDepChangeEffect(onRedoSearch, [importedCount])

  if (selectedService !== 'zarnith') return null
  if (importEnabled && importError)
    return (
      <Banner color="red">
        <BannerParagraph
          bannerColor="red"
          content={[
            `Your contacts could not be imported: ${importError} `,
            {onClick: onImportContacts, text: 'Retry'},
          ]}
        />
      </Banner>
    )
  return (
    mayOffer &&
    offer === 'banner' && (
      <Box2 noShrink direction="horizontal" gap="small" style={styles.banner}>
        <Icon type="icon-fancy-contact-import-mobile-72-96" />
        <Box2 direction="vertical" gap="tiny" style={globalStyles.flexOne}>
          <Text style={styles.text} type="BodySmallSemibold">
            Import your phone contacts and start encrypted chats with your friends.
          </Text>
          <Box2 direction="horizontal" gap="tiny" style={{flexWrap: 'wrap'}}>
            <Button small backgroundColor="blue" label="Import contacts" onClick={onImportContacts} />
            <Button
              small
              backgroundColor="blue"
              label="Skip"
              mode="Secondary"
              onClick={() => dispatch(createImportContactsLater())}
            />
          </Box2>
        </Box2>
      </Box2>
    )
  )
}

const useStyles = styleSheetCreate(colors => ({
  banner: {...padding(globalMargins.tiny, globalMargins.small), backgroundColor: colors.blue},
  text: {color: colors.white},
}))
