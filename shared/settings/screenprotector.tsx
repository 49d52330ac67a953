import {Checkbox, ErrorLine, LoadFailed} from '@/common-adapters'
import {androidGetSecureFlagSetting, androidSetSecureFlagSetting} from '@/engine/native-module'
import {useLoad} from '@/util/use-load'
import {useSetting} from '@/util/use-setting'
import {SettingsPage, SettingsSection} from './layout'

export const Screenprotector = () => {
  const {data: stored, error, reload} = useLoad(androidGetSecureFlagSetting)
  const secure = useSetting(!!stored, async isOn => {
    if (!(await androidSetSecureFlagSetting(isOn))) throw new Error('Your phone has not taken the change.')
    await reload()
  })
  return (
    <SettingsPage>
      <SettingsSection>
        <Checkbox
          checked={secure.value}
          disabled={stored === undefined}
          label="Disable App switcher preview and screenshots"
          onCheck={secure.set}
        />
        <ErrorLine error={secure.error} />
        {error && <LoadFailed flush error={error} what="this setting" onRetry={reload} />}
      </SettingsSection>
    </SettingsPage>
  )
}
