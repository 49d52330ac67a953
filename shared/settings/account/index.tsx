import {
  Banner,
  BannerParagraph,
  Button,
  Divider,
  ErrorBanner,
  ErrorLine,
  LoadFailed,
  ProgressIndicator,
  Reloadable,
  Text,
} from '@/common-adapters'
import {createSwitchTab, type RoutePathItem} from '@/constants/actions/route-tree'
import {
  createClearAddedEmail,
  createClearAddedPhone,
  createEditPhone,
  createLoadHasRandomPw,
  createLoadRememberPassword,
  createLoadSettings,
  createLoginBrowserViaWebAuthToken,
} from '@/constants/actions/settings'
import {maxAddresses} from '@/constants/settings/addresses'
import {loadSettingsWaitingKey} from '@/constants/settings/waiting-keys'
import {webHost} from '@/constants/web-links'
import {globalMargins} from '@/styles'
import {appendNewChatBuilder} from '@/team-building/open'
import {useAnyErrors, useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'
import {Buttons, ReadMore, SettingsPage, SettingsSection} from '../layout'
import {EmailRowItem, PhoneRowItem} from './rows'

export const AccountSettings = () => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const isLoaded = useSelector(({settings}) => !!settings.email.emails)
  const hasPassword = useSelector(({settings}) => !settings.password.randomPW)
  const load = () =>
    dispatchAll(dispatch, [createLoadSettings(), createLoadRememberPassword(), createLoadHasRandomPw()])
  const webLogin = useCall(createLoginBrowserViaWebAuthToken)
  return (
    <Reloadable
      reloadOnMount
      errorFilter={() => !isLoaded}
      waitingKeys={loadSettingsWaitingKey}
      onReload={load}
    >
      <SettingsPage banners={<Banners />}>
        <EmailPhone onRetry={load} />
        <Divider />
        <SettingsSection title="Password">
          <Text type="BodySmall">Allows you to sign out and sign back in.</Text>
          {hasPassword && <Text type="BodySemibold">********************</Text>}
          <Buttons>
            <Button
              small
              label={hasPassword ? 'Change' : 'Set a password'}
              mode="Secondary"
              onClick={() => open('settingsTabs.password')}
            />
          </Buttons>
        </SettingsSection>
        <Divider />
        <SettingsSection title="Website login">
          <Text type="BodySmall">{`You can use your app to log your web browser into ${webHost}.`}</Text>
          <Buttons>
            <Button
              small
              label={`Open ${webHost} in web browser`}
              mode="Secondary"
              waiting={webLogin.waiting}
              onClick={() => webLogin.submit()}
            />
          </Buttons>
          <ErrorLine error={webLogin.error} />
        </SettingsSection>
        <Divider />
        <SettingsSection title="Delete account">
          <Text type="BodySmall">
            This can not be undone. You won’t be able to create a new account with the same username.
          </Text>
          <Buttons>
            <Button
              small
              label="Delete account"
              mode="Secondary"
              type="Danger"
              onClick={() => open('deleteConfirm')}
            />
          </Buttons>
        </SettingsSection>
      </SettingsPage>
    </Reloadable>
  )
}

const Banners = () => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const addedEmail = useSelector(({settings}) => settings.email.addedEmail)
  const {addedPhone, phones} = useSelector(({settings}) => settings.phoneNumbers)
  const superseded = [...(phones?.values() ?? [])].find(phone => phone.superseded)
  const removal = useCall((phone: string) => createEditPhone({delete: true, phone}))
  const startChat = () =>
    dispatchAll(dispatch, [
      createSwitchTab({tab: 'tabs.chatTab'}),
      appendNewChatBuilder(),
      createClearAddedPhone(),
    ])
  return (
    <>
      {addedEmail && (
        <Banner color="yellow" onClose={() => dispatch(createClearAddedEmail())}>
          {`Check your inbox! A verification link was sent to ${addedEmail}.`}
        </Banner>
      )}
      {superseded && (
        <Banner color="yellow" onClose={() => removal.submit(superseded.e164)}>
          <BannerParagraph
            bannerColor="yellow"
            content={`Your phone number ${superseded.displayNumber} is now associated with another Zarnith user.`}
          />
          <Button
            small
            backgroundColor="yellow"
            label="Add a new number"
            style={belowText}
            onClick={() => open('settingsAddPhone')}
          />
        </Banner>
      )}
      {superseded && <ErrorBanner error={removal.error} />}
      {addedPhone && (
        <Banner color="green" onClose={() => dispatch(createClearAddedPhone())}>
          <BannerParagraph
            bannerColor="green"
            content={[
              'Success! And now you can message anyone on Zarnith by phone number. ',
              {onClick: startChat, text: 'Give it a try.'},
            ]}
          />
        </Banner>
      )}
    </>
  )
}

const belowText = {marginVertical: globalMargins.tiny}

const EmailPhone = ({onRetry}: {onRetry: () => void}) => {
  const {open} = useNavigate()
  const emails = [...(useSelector(({settings}) => settings.email.emails)?.values() ?? [])]
  const phones = [...(useSelector(({settings}) => settings.phoneNumbers.phones)?.values() ?? [])]
  const isLoading = useAnyWaiting(loadSettingsWaitingKey)
  const error = useAnyErrors(loadSettingsWaitingKey)
  const addButton = (kind: string, count: number, route: RoutePathItem) => (
    <Button
      small
      disabled={count >= maxAddresses}
      label={`Add ${kind}`}
      mode="Secondary"
      tooltip={
        count >= maxAddresses
          ? `You have the maximum number of ${kind}s. To add another, first remove one.`
          : undefined
      }
      onClick={() => open(route)}
    />
  )
  return (
    <SettingsSection accessory={isLoading && <ProgressIndicator type="Small" />} title="Email & phone">
      <Text type="BodySmall">
        Secures your account by letting us send important notifications, and allows friends and teammates to
        find you by phone number or email. <ReadMore url={`https://${webHost}/docs/chat/phones-and-emails`} />
      </Text>
      {error && <LoadFailed flush error={error} what="your addresses" onRetry={onRetry} />}
      {emails.map(row => (
        <EmailRowItem key={row.email} isOnly={emails.length === 1} row={row} />
      ))}
      {phones.map(row => !row.superseded && <PhoneRowItem key={row.e164} row={row} />)}
      <Buttons>
        {addButton('email', emails.length, 'settingsAddEmail')}
        {addButton('phone number', phones.length, 'settingsAddPhone')}
      </Buttons>
    </SettingsSection>
  )
}
