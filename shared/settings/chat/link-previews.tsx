import {Fragment} from 'react'
import {Box2, Icon, RadioButton, Text} from '@/common-adapters'
import {createUnfurlSettingsRefresh, createUnfurlSettingsSaved} from '@/constants/actions/settings'
import {UnfurlMode} from '@/constants/protocol/chat1'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {useFreshLoadAction} from '@/util/use-fresh-load-action'
import {SettingsSection} from '../layout'
import {useEdits} from '../use-edits'
import {SaveBar} from './save-bar'

const modes = [
  [UnfurlMode.always, 'Always'],
  [UnfurlMode.whitelisted, 'Only for some websites'],
  [UnfurlMode.never, 'Never'],
] as const

interface Edits {
  mode?: UnfurlMode
  /** Websites of the list. */
  removed?: ReadonlyArray<string>
}

export const LinkPreviews = () => {
  const styles = useStyles()
  const load = useFreshLoadAction(createUnfurlSettingsRefresh())
  const {unfurlError, unfurlMode, unfurlWhitelist} = useSelector(({settings}) => settings.chat.unfurl)
  const {edit, form, hasChanged, isSaved, save} = useEdits(
    ({mode = unfurlMode, removed = []}: Edits) => ({
      mode,
      removed: unfurlWhitelist.filter(domain => removed.includes(domain)),
    }),
    ({mode = UnfurlMode.whitelisted, removed}) =>
      createUnfurlSettingsSaved({
        mode,
        whitelist: unfurlWhitelist.filter(domain => !removed.includes(domain)),
      })
  )
  const isLoaded = load.hasLoaded && !load.error

  const websites = unfurlWhitelist.map(domain => {
    const isRemoved = form.removed.includes(domain)
    const others = form.removed.filter(other => other !== domain)
    const flip = () => edit({removed: isRemoved ? others : [...others, domain]})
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
            selected={value === form.mode}
            onSelect={() => edit({mode: value})}
          />
          {value === form.mode && value === UnfurlMode.whitelisted && (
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
        canSave={isLoaded && !load.loading}
        error={unfurlError}
        hasChanged={hasChanged}
        isSaved={isSaved}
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
