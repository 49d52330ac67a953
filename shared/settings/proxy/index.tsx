import equal from 'fast-deep-equal'
import {useState} from 'react'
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
import {useCall} from '@/util/use-call'
import {useLoadAction} from '@/util/use-load-action'
import {useNavigate} from '@/util/use-navigate'
import {useSetting} from '@/util/use-setting'
import {useCleanSlate} from '../hooks'
import {Buttons, Saved, SettingsSection} from '../layout'
import {checkAddress, splitAddress} from './address'

const proxyTypes = [
  [ProxyType.noProxy, 'No proxy'],
  [ProxyType.httpConnect, 'HTTP(s) Connect'],
  [ProxyType.socks, 'SOCKS5'],
] as const

/** How the service reaches its servers. Works without a user, too. */
export const ProxySettings = () => {
  const proxyData = useSelector(({settings}) => settings.proxyData)
  const {error, loading, reload} = useLoadAction(createLoadProxyData())
  useCleanSlate(createCertificatePinningToggled)
  return (
    <SettingsSection accessory={loading && <ProgressIndicator type="Small" />} title="Proxy settings">
      {error && <LoadFailed flush error={error} what="the proxy settings" onRetry={reload} />}
      {!error && !loading && proxyData && <ProxyForm saved={proxyData} />}
    </SettingsSection>
  )
}

const ProxyForm = ({saved}: {saved: ProxyData}) => {
  const dispatch = useDispatch()
  const allowsInterception =
    useSelector(({settings}) => settings.didToggleCertificatePinning) ?? !saved.certPinning
  const [fields, setFields] = useState(splitAddress(saved.addressWithPort))
  const [picked, setPicked] = useState<ProxyType>()
  const [hasSaved, setHasSaved] = useState(false)
  const [address, port] = [fields.address.trim(), fields.port.trim()]
  const toRecord = (proxyType: ProxyType): ProxyData => ({
    addressWithPort: address && `${address}:${port}`,
    certPinning: !allowsInterception,
    proxyType,
  })

  // "No proxy" needs no more to be said, and is saved at once.
  const direct = useSetting(saved.proxyType, type => createSaveProxyData({proxyData: toRecord(type)}))
  const proxyType = picked ?? direct.value
  const usesProxy = proxyType !== ProxyType.noProxy
  const pick = (type: ProxyType) => {
    setPicked(type === ProxyType.noProxy ? undefined : type)
    if (type === ProxyType.noProxy) direct.set(type)
  }

  const record = toRecord(proxyType)
  const save = useCall(
    () => {
      const problem = usesProxy && checkAddress(address, port)
      return problem ? Promise.reject(new Error(problem)) : createSaveProxyData({proxyData: record})
    },
    {onSuccess: () => setHasSaved(true)}
  )
  const toggleCertPinning = () =>
    dispatch(
      allowsInterception
        ? createCertificatePinningToggled({toggled: false})
        : createNavigateAppend({path: ['disableCertPinningModal']})
    )
  return (
    <>
      {proxyTypes.map(([type, label]) => (
        <RadioButton key={type} label={label} selected={type === proxyType} onSelect={() => pick(type)} />
      ))}
      {usesProxy && (
        <>
          <Text type="BodySmall">Proxy Address</Text>
          <NewInput
            aria-label="Proxy Address"
            keyboardType="url"
            placeholder="127.0.0.1"
            value={fields.address}
            onChangeText={text => setFields({...fields, address: text})}
          />
          <Text type="BodySmall">Proxy Port</Text>
          <NewInput
            aria-label="Proxy Port"
            keyboardType="number-pad"
            placeholder="8080"
            value={fields.port}
            onChangeText={text => setFields({...fields, port: text})}
          />
        </>
      )}
      {(usesProxy || allowsInterception || !saved.certPinning) && (
        <>
          <Checkbox checked={allowsInterception} label="Allow TLS Interception" onCheck={toggleCertPinning} />
          <Buttons>
            <Button small label="Save Proxy Settings" waiting={save.waiting} onClick={() => save.submit()} />
            {hasSaved && equal(record, saved) && <Saved />}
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
