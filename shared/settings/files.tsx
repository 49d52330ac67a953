import {useState} from 'react'
import {Checkbox, DropdownButton, ErrorLine, FloatingPicker, LoadFailed, Text} from '@/common-adapters'
import {createLoadSettings, createSetSpaceAvailableNotificationThreshold} from '@/constants/actions/fs'
import {setSyncOnCellularWaitingKey} from '@/constants/fs/settings'
import {humanizeBytes} from '@/constants/fs/sizes'
import {SimpleFSSimpleFSSetSyncOnCellularRpcPromise} from '@/constants/protocol/zarnith1'
import {useSelector} from '@/util/container'
import {useFreshLoadAction} from '@/util/use-fresh-load-action'
import {useSetting} from '@/util/use-setting'
import {SettingsPage, SettingsSection} from './layout'

const gigabyte = 2 ** 30
const defaultNotificationThreshold = 100 * 2 ** 20
const allowedNotificationThresholds = [defaultNotificationThreshold, gigabyte, 3 * gigabyte, 10 * gigabyte]

export const Files = () => {
  const load = useFreshLoadAction(createLoadSettings())
  const {loaded, spaceAvailableNotificationThreshold, syncOnCellular} = useSelector(({fs}) => fs.settings)
  const threshold = useSetting(
    spaceAvailableNotificationThreshold,
    bytes => createSetSpaceAvailableNotificationThreshold({spaceAvailableNotificationThreshold: bytes}),
    load
  )
  const cellular = useSetting(
    syncOnCellular,
    isOn => SimpleFSSimpleFSSetSyncOnCellularRpcPromise({syncOnCellular: isOn}, setSyncOnCellularWaitingKey),
    load
  )
  return (
    <SettingsPage>
      <SettingsSection title="Sync">
        {load.error && <LoadFailed flush error={load.error} what="these settings" onRetry={load.reload} />}
        <Checkbox
          checked={threshold.value > 0}
          disabled={!loaded}
          label="Warn when low on storage space"
          onCheck={isOn => threshold.set(isOn ? defaultNotificationThreshold : 0)}
        />
        {threshold.value > 0 && (
          <>
            <Text type="BodySmall">Threshold:</Text>
            <ThresholdDropdown threshold={threshold.value} onChange={threshold.set} />
          </>
        )}
        <ErrorLine error={threshold.error} />
        <Checkbox
          checked={cellular.value}
          disabled={!loaded}
          label="Sync files over mobile network"
          labelSubtitle="Syncing over Wi-Fi is always on"
          onCheck={cellular.set}
        />
        <ErrorLine error={cellular.error} />
      </SettingsSection>
    </SettingsPage>
  )
}

const ThresholdDropdown = ({onChange, threshold}: {onChange: (bytes: number) => void; threshold: number}) => {
  // There only while the picker is open.
  const [picked, setPicked] = useState<number>()
  const close = () => setPicked(undefined)
  return (
    <>
      <DropdownButton
        selected={<Text type="BodySemibold">{humanizeBytes(threshold, 0)}</Text>}
        toggleOpen={() => setPicked(threshold)}
      />
      <FloatingPicker
        items={allowedNotificationThresholds.map(value => ({label: humanizeBytes(value, 0), value}))}
        prompt={
          <Text center type="BodySmallSemibold">
            Pick a threshold
          </Text>
        }
        promptString="Pick a threshold"
        selectedValue={picked}
        visible={picked !== undefined}
        onCancel={close}
        onDone={() => {
          onChange(picked ?? threshold)
          close()
        }}
        onHidden={close}
        onSelect={setPicked}
      />
    </>
  )
}
