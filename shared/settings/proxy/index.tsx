import {
  BackButton,
  Button,
  Checkbox,
  ConfirmModal,
  ErrorLine,
  LoadFailed,
  Modal,
  NewInput,
  ProgressIndicator,
  RadioButton,
  Text,
} from '@/common-adapters'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {
  createCertificatePinningToggled,
  createLoadProxyData,
  createSaveProxyData,
} from '@/constants/actions/settings'
import type {ProxyData} from '@/constants/protocol/calls/settings-records'
import {ProxyType} from '@/constants/protocol/zarnith1'
import {useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useFreshLoadAction} from '@/util/use-fresh-load-action'
import {useNavigate} from '@/util/use-navigate'
import {useSetting} from '@/util/use-setting'
import {useCleanSlate} from '../hooks'
import {Buttons, SaveState, SettingsSection} from '../layout'
import {useEdits} from '../use-edits'
import {checkAddress, splitAddress} from './address'

const proxyTypes = [
  [ProxyType.noProxy, 'No proxy'],
  [ProxyType.httpConnect, 'HTTP(s) Connect'],
  [ProxyType.socks, 'SOCKS5'],
] as const

/** How the service reaches its servers. Works without a user, too. */
export const ProxySettings = () => {
  const proxyData = useSelector(({settings}) => settings.proxyData)
  const {error, hasLoaded, loading, reload} = useFreshLoadAction(createLoadProxyData())
  useCleanSlate(createCertificatePinningToggled)
  return (
    <SettingsSection accessory={loading && <ProgressIndicator type="Small" />} title="Proxy settings">
      {error && <LoadFailed flush error={error} what="the proxy settings" onRetry={reload} />}
      {hasLoaded && proxyData && <ProxyForm saved={proxyData} />}
    </SettingsSection>
  )
}

interface Fields {
  address: string
  port: string
  proxyType: ProxyType
}

const ProxyForm = ({saved}: {saved: ProxyData}) => {
  const dispatch = useDispatch()
  const allowsInterception =
    useSelector(({settings}) => settings.didToggleCertificatePinning) ?? !saved.certPinning
  const toRecord = ({address, port, proxyType}: Fields): ProxyData => ({
    addressWithPort: address && `${address}:${port}`,
    certPinning: !allowsInterception,
    proxyType,
  })
  // "No proxy" needs no more to be said, and is saved at once.
  const direct = useSetting(saved, proxyData => createSaveProxyData({proxyData}))
  const stored = splitAddress(direct.value.addressWithPort)
  const {edit, form, hasChanged, isSaved, save} = useEdits(
    ({
      address = stored.address,
      port = stored.port,
      proxyType = direct.value.proxyType,
    }: Partial<Fields>) => ({
      address,
      port,
      proxyType,
    }),
    fields => {
      const problem = fields.proxyType !== ProxyType.noProxy && checkAddress(fields.address, fields.port)
      if (problem) return Promise.reject(new Error(problem))
      return createSaveProxyData({proxyData: toRecord(fields)})
    }
  )
  const usesProxy = form.proxyType !== ProxyType.noProxy
  const isUnsaved = hasChanged || allowsInterception === saved.certPinning
  const pick = (type: ProxyType) => {
    const isDirect = type === ProxyType.noProxy
    edit({proxyType: isDirect ? undefined : type})
    if (isDirect) direct.set(toRecord({...form, proxyType: type}))
  }
  const toggleCertPinning = () =>
    dispatch(
      allowsInterception
        ? createCertificatePinningToggled({toggled: false})
        : createNavigateAppend({path: ['disableCertPinningModal']})
    )
  return (
    <>
      {proxyTypes.map(([type, label]) => (
        <RadioButton
          key={type}
          label={label}
          selected={type === form.proxyType}
          onSelect={() => pick(type)}
        />
      ))}
      {usesProxy && (
        <>
          <Text type="BodySmall">Proxy Address</Text>
          <NewInput
            aria-label="Proxy Address"
            keyboardType="url"
            placeholder="127.0.0.1"
            value={form.address}
            onChangeText={address => edit({address: address.trim()})}
          />
          <Text type="BodySmall">Proxy Port</Text>
          <NewInput
            aria-label="Proxy Port"
            keyboardType="number-pad"
            placeholder="8080"
            value={form.port}
            onChangeText={port => edit({port: port.trim()})}
          />
        </>
      )}
      {(usesProxy || allowsInterception || !saved.certPinning) && (
        <>
          <Checkbox checked={allowsInterception} label="Allow TLS Interception" onCheck={toggleCertPinning} />
          <Buttons>
            <Button
              small
              disabled={!isUnsaved}
              label="Save Proxy Settings"
              waiting={save.waiting}
              onClick={() => save.submit()}
            />
            <SaveState hasChanged={isUnsaved} isSaved={isSaved} />
          </Buttons>
          <ErrorLine error={save.error} />
        </>
      )}
      <ErrorLine error={direct.error} />
    </>
  )
}

export const ProxySettingsPopup = () => {
  const {close} = useNavigate()
  return (
    <Modal header={{leftButton: <BackButton onClick={close} />}}>
      <ProxySettings />
    </Modal>
  )
}

export const ConfirmDisableCertPinningModal = () => {
  const colors = useColors()
  const dispatch = useDispatch()
  const {close} = useNavigate()
  return (
    <ConfirmModal
      confirmText="Yes, I am sure"
      description="This means your proxy or your ISP will be able to view all traffic between you and Zarnith servers. It is not recommended to use this option unless absolutely required."
      icon="iconfont-exclamation"
      iconColor={colors.red}
      prompt="Are you sure you want to allow TLS MITM?"
      onCancel={close}
      onConfirm={() => {
        dispatch(createCertificatePinningToggled({toggled: true}))
        close()
      }}
    />
  )
}
