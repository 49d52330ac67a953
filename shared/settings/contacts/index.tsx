import {Banner, BannerParagraph, Button, ErrorLine, LoadFailed, Text} from '@/common-adapters'
import {createOpenAppSettings} from '@/constants/actions/config'
import {createSwitchTab} from '@/constants/actions/route-tree'
import {
  createEditContactImportEnabled,
  createLoadContactImportEnabled,
  createRequestContactPermissions,
} from '@/constants/actions/settings'
import {importContactsWaitingKey} from '@/constants/settings/waiting-keys'
import {appendNewChatBuilder} from '@/team-building/open'
import {carryOut} from '@/util/carry-out'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {useCall} from '@/util/use-call'
import {useLoad} from '@/util/use-load'
import {useNavigate} from '@/util/use-navigate'
import {pluralize} from '@/util/words'
import {Buttons, SettingsPage, SettingsSection} from '../layout'

export const ManageContacts = () => {
  const dispatch = useDispatch()
  const {importEnabled, importError, permissionStatus} = useSelector(({settings}) => settings.contacts)
  const waiting = useAnyWaiting(importContactsWaitingKey)
  const isKnown = importEnabled !== undefined
  // Each load starts an upload, so what is known isn't asked for again.
  const load = useLoad(async () => isKnown || carryOut(dispatch, createLoadContactImportEnabled))
  // Removing needs no permission: what was uploaded can go also after it was withdrawn.
  const turn = useCall((enable: boolean) =>
    !enable || permissionStatus === 'granted'
      ? createEditContactImportEnabled({enable, fromSettings: true})
      : createRequestContactPermissions({fromSettings: true, thenToggleImportOn: true})
  )
  const mayHoldContacts = importEnabled || !!importError
  return (
    <SettingsPage banners={<ManageContactsBanner onRetry={() => turn.submit(!!importEnabled)} />}>
      <SettingsSection title="Phone contacts">
        <Text type="BodySmall">
          {importEnabled && !importError && permissionStatus === 'granted'
            ? 'Your phone contacts are being synced on this device.'
            : !importEnabled && importError
              ? 'Zarnith still has the contacts that you imported.'
              : 'Import your phone contacts and start encrypted chats with your friends.'}
        </Text>
        <Buttons>
          <Button
            small
            disabled={!isKnown || (!mayHoldContacts && permissionStatus === 'denied')}
            label={mayHoldContacts ? 'Remove contacts' : 'Import phone contacts'}
            mode="Secondary"
            type={mayHoldContacts ? 'Danger' : 'Default'}
            waiting={waiting}
            onClick={() => turn.submit(!mayHoldContacts)}
          />
        </Buttons>
        <ErrorLine error={turn.error} />
        {load.error && !isKnown && (
          <LoadFailed flush error={load.error} what="this setting" onRetry={load.reload} />
        )}
      </SettingsSection>
    </SettingsPage>
  )
}

const ManageContactsBanner = ({onRetry}: {onRetry: () => void}) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {importEnabled, importError, importedCount, permissionStatus} = useSelector(
    ({settings}) => settings.contacts
  )
  const startChat = () =>
    dispatchAll(dispatch, [createSwitchTab({tab: 'tabs.chatTab'}), appendNewChatBuilder()])
  const feedback = `Contact ${importEnabled ? 'import' : 'removal'} failed\n${importError}\n\n`
  const sendFeedback = () => open({props: {feedback}, selected: 'settingsTabs.feedbackTab'})
  return (
    <>
      {!!importedCount && (
        <Banner color="green">
          <BannerParagraph
            bannerColor="green"
            content={`You imported ${importedCount} ${pluralize('contact', importedCount)}.`}
          />
          <BannerParagraph bannerColor="green" content={{onClick: startChat, text: 'Start a chat'}} />
        </Banner>
      )}
      {(permissionStatus === 'denied' || (importEnabled && permissionStatus !== 'granted')) && (
        <Banner color="red">
          <BannerParagraph
            bannerColor="red"
            content={[
              importEnabled
                ? "Contact importing is paused because Zarnith doesn't have permission to access your contacts. "
                : "Zarnith doesn't have permission to access your contacts. ",
              {onClick: () => dispatch(createOpenAppSettings()), text: 'Enable in settings'},
              '.',
            ]}
          />
        </Banner>
      )}
      {!!importError && (
        <Banner color="red">
          <BannerParagraph
            bannerColor="red"
            content={[
              importEnabled
                ? 'There was an error importing your contacts. '
                : 'Your contacts could not be removed. ',
              {onClick: onRetry, text: 'Try again'},
              '.',
            ]}
          />
          <BannerParagraph bannerColor="red" content={{onClick: sendFeedback, text: 'Send us feedback.'}} />
        </Banner>
      )}
    </>
  )
}
