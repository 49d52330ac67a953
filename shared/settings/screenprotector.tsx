import {Checkbox, ErrorLine, LoadFailed} from '@/common-adapters'
import {androidGetSecureFlagSetting, androidSetSecureFlagSetting} from '@/engine/native-module'
import {useLoad} from '@/util/use-load'
import {useSetting} from '@/util/use-setting'
import {SettingsPage, SettingsSection} from './layout'

export const Screenprotector = () => {
  const load = useLoad(androidGetSecureFlagSetting)
  const save = async (isOn: boolean) => {
    if (!(await androidSetSecureFlagSetting(isOn))) throw new Error('Your phone has not taken the change.')
  }
  const secure = useSetting(!!load.data, save, load)
  return (
    <SettingsPage>
      <SettingsSection>
        <Checkbox
          checked={secure.value}
          disabled={load.data === undefined}
          label="Disable App switcher preview and screenshots"
          onCheck={secure.set}
        />
        <ErrorLine error={secure.error} />
        {load.error && <LoadFailed flush error={load.error} what="this setting" onRetry={load.reload} />}
      </SettingsSection>
    </SettingsPage>
  )
}
