import {Fragment, useState} from 'react'
import {Box2, Icon, RadioButton, Text} from '@/common-adapters'
import {createUnfurlSettingsRefresh, createUnfurlSettingsSaved} from '@/constants/actions/settings'
import {UnfurlMode} from '@/constants/protocol/chat1'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {useLoadAction} from '@/util/use-load-action'
import {SettingsSection} from '../layout'
import {SaveBar} from './save-bar'

const modes = [
  [UnfurlMode.always, 'Always'],
  [UnfurlMode.whitelisted, 'Only for some websites'],
  [UnfurlMode.never, 'Never'],
] as const

export const LinkPreviews = () => {
  const styles = useStyles()
  const load = useLoadAction(createUnfurlSettingsRefresh())
  const {unfurlError, unfurlMode, unfurlWhitelist} = useSelector(({settings}) => settings.chat.unfurl)
  const [picked, setPicked] = useState<UnfurlMode>()
  const [removed, setRemoved] = useState<Readonly<Record<string, boolean>>>({})
  const [hasSaved, setHasSaved] = useState(false)
  const mode = picked ?? unfurlMode
  const whitelist = unfurlWhitelist.filter(domain => removed[domain] !== true)
  const save = useCall(() => createUnfurlSettingsSaved({mode: mode ?? UnfurlMode.whitelisted, whitelist}), {
    onSuccess: () => setHasSaved(true),
  })
  const isLoaded = unfurlMode !== undefined && !load.loading && !load.error
  const hasChanged = mode !== unfurlMode || whitelist.length < unfurlWhitelist.length

  const websites = unfurlWhitelist.map(domain => {
    const isRemoved = !whitelist.includes(domain)
    const flip = () => setRemoved({...removed, [domain]: !isRemoved})
    return (
      <Box2 key={domain} direction="horizontal" style={[styles.website, isRemoved && styles.removed]}>
        <Text lineClamp={1} style={globalStyles.flexOne} type="BodySemibold">
          {domain}
        </Text>
        {isRemoved ? (
          <Text type="BodyPrimaryLink" onClick={flip}>
            Restore
          </Text>
        ) : (
          <Icon hint="Remove" padding="tiny" type="iconfont-trash" onClick={flip} />
        )}
      </Box2>
    )
  })
  return (
    <SettingsSection title="Link previews">
      <Text type="BodySmall">
        Your Zarnith app will visit the links you share and automatically post previews.
      </Text>
      {modes.map(([value, label]) => (
        <Fragment key={value}>
          <RadioButton
            disabled={!isLoaded}
            label={label}
            selected={value === mode}
            onSelect={() => setPicked(value)}
          />
          {value === mode && value === UnfurlMode.whitelisted && (
            <Box2 direction="vertical" style={styles.websites}>
              {websites}
              {!websites.length && (
                <Text style={styles.none} type="BodySmall">
                  None yet. You are asked when you share a link.
                </Text>
              )}
            </Box2>
          )}
        </Fragment>
      ))}
      <SaveBar
        canSave={isLoaded && hasChanged}
        error={unfurlError}
        isSaved={hasSaved && !hasChanged}
        load={load}
        save={save}
      />
    </SettingsSection>
  )
}

const useStyles = styleSheetCreate(colors => ({
  none: {padding: globalMargins.xsmall},
  removed: {backgroundColor: colors.red_20},
  website: {height: 44, paddingHorizontal: globalMargins.xsmall},
  websites: {
    borderColor: colors.black_10,
    borderRadius,
    borderWidth: 1,
    marginLeft: globalMargins.mediumLarge,
    overflow: 'hidden',
  },
}))
