import {Checkbox, Divider, ErrorLine, RadioButton} from '@/common-adapters'
import {createSetDarkModePreference} from '@/constants/actions/config'
import {localToggleEmojiAnimationsRpcPromise} from '@/constants/protocol/chat1'
import {isDarkModeSystemSupported} from '@/styles/dark-mode'
import {carryOut} from '@/util/carry-out'
import {useDispatch, useSelector} from '@/util/container'
import {useConfirmedSetting} from '@/util/use-confirmed-setting'
import {useSetting} from '@/util/use-setting'
import {SettingsPage, SettingsSection} from './layout'

const themes = [
  ['system', 'Respect system settings'],
  ['alwaysDark', 'Dark'],
  ['alwaysLight', 'Light'],
] as const

export const Display = () => {
  const dispatch = useDispatch()
  const stored = useSelector(({config}) => config.darkModePreference)
  // The store takes a theme at once, so a refused one has to be taken back.
  const theme = useSetting(stored, preference =>
    carryOut(dispatch, () => createSetDarkModePreference({preference})).catch(error => {
      dispatch(createSetDarkModePreference({preference: stored}))
      throw error
    })
  )
  const emoji = useConfirmedSetting(
    ({config}) => config.allowAnimatedEmojis,
    enabled => localToggleEmojiAnimationsRpcPromise({enabled})
  )
  return (
    <SettingsPage>
      <SettingsSection title="Appearance">
        {themes
          .filter(([preference]) => preference !== 'system' || isDarkModeSystemSupported())
          .map(([preference, label]) => (
            <RadioButton
              key={preference}
              label={label}
              selected={preference === theme.value}
              onSelect={() => theme.set(preference)}
            />
          ))}
        <ErrorLine error={theme.error} />
      </SettingsSection>
      <Divider />
      <SettingsSection title="Emoji">
        <Checkbox checked={emoji.value} label="Allow animated emoji" onCheck={emoji.set} />
        <ErrorLine error={emoji.error} />
      </SettingsSection>
    </SettingsPage>
  )
}
