import {Box, Box2, ErrorLine, Icon, Meta, ProgressIndicator, Text, useMenu} from '@/common-adapters'
import type {FloatingMenuItems} from '@/common-adapters/floating-menu'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {
  createEditEmail,
  createEditPhone,
  createResendVerificationForPhoneNumber,
} from '@/constants/actions/settings'
import {IdentityVisibility} from '@/constants/protocol/zarnith1'
import type {SettingsModals} from '@/constants/routes/settings'
import type {EmailRow, PhoneRow} from '@/constants/settings/addresses'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import type {Action} from '@/util/action'
import {useDispatch} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'

const halfAnHour = 1800

export const EmailRowItem = ({isOnly, row}: {isOnly: boolean; row: EmailRow}) => {
  const {email, isPrimary, isVerified, lastVerifyEmailDate} = row
  const call = useCall((action: Action) => action)
  const searchable = row.visibility === IdentityVisibility.public
  return (
    <EmailPhoneRow
      address={email}
      call={call}
      deletion={
        isPrimary && !isOnly ? undefined : {address: email, lastEmail: isOnly, searchable, type: 'email'}
      }
      hasMail={!isVerified && Date.now() / 1000 - lastVerifyEmailDate < halfAnHour}
      kind="email"
      primary={isPrimary}
      searchable={searchable}
      verified={isVerified}
      onMakePrimary={isPrimary ? undefined : () => call.submit(createEditEmail({email, makePrimary: true}))}
      onToggleSearchable={() => call.submit(createEditEmail({email, makeSearchable: !searchable}))}
      onVerify={() => call.submit(createEditEmail({email, verify: true}))}
    />
  )
}

export const PhoneRowItem = ({row: {displayNumber, e164, searchable, verified}}: {row: PhoneRow}) => {
  const dispatch = useDispatch()
  const call = useCall(() => createEditPhone({phone: e164, setSearchable: !searchable}))
  return (
    <EmailPhoneRow
      address={displayNumber}
      call={call}
      deletion={{address: e164, searchable, type: 'phone'}}
      kind="number"
      searchable={searchable}
      verified={verified}
      onToggleSearchable={call.submit}
      onVerify={() =>
        dispatchAll(dispatch, [
          createResendVerificationForPhoneNumber({phoneNumber: e164}),
          createNavigateAppend({path: ['settingsVerifyPhone']}),
        ])
      }
    />
  )
}

interface EmailPhoneRowProps {
  address: string
  /** The last change that was asked for. */
  call: {error?: Error; waiting: boolean}
  /** Absent where it can't be deleted. */
  deletion?: SettingsModals['settingsDeleteAddress']
  /** A verification link has gone there lately. */
  hasMail?: boolean
  kind: 'email' | 'number'
  onMakePrimary?: () => void
  onToggleSearchable: () => void
  onVerify: () => void
  primary?: boolean
  searchable: boolean
  verified: boolean
}

const EmailPhoneRow = ({
  address,
  call,
  deletion,
  hasMail,
  kind,
  onMakePrimary,
  onToggleSearchable,
  onVerify,
  primary,
  searchable,
  verified,
}: EmailPhoneRowProps) => {
  const colors = useColors()
  const styles = useStyles()
  const {open} = useNavigate()
  const items: FloatingMenuItems = [
    !verified && {dot: 'orange', icon: 'iconfont-lock', onClick: onVerify, title: 'Verify'},
    onMakePrimary && {
      icon: 'iconfont-star',
      onClick: onMakePrimary,
      subTitle: 'Use this email for important notifications.',
      title: 'Make primary',
    },
    verified && {
      dot: !searchable && 'blue',
      icon: searchable ? 'iconfont-hide' : 'iconfont-unhide',
      onClick: onToggleSearchable,
      subTitle: searchable
        ? `Don't let friends find you by this ${kind}.`
        : `Let friends find you by this ${kind}.`,
      title: searchable ? 'Make unsearchable' : 'Make searchable',
    },
    'Divider',
    {
      icon: 'iconfont-trash',
      title: 'Delete',
      ...(deletion
        ? {
            danger: true,
            onClick: () => open({props: deletion, selected: 'settingsDeleteAddress'}),
          }
        : {
            disabled: true,
            subTitle:
              'You need to delete your other emails, or make another one primary, before you can delete this email.',
          }),
    },
  ]
  const header = (
    <Box2 alignItems="center" direction="vertical" style={styles.menuHeader}>
      <Text center type="BodySmallSemibold">
        {address}
      </Text>
      {primary && <Text type="BodySmall">Primary</Text>}
    </Box2>
  )
  const {popup, toggleShowingPopup} = useMenu(() => ({closeText: 'Cancel', header, items}))
  const status = hasMail
    ? 'Check your inbox'
    : [primary && 'Primary', !searchable && 'Not searchable'].filter(Boolean).join(' •\u00a0')
  const dot = verified ? !searchable && colors.blue : colors.orange
  return (
    <>
      <Box2 direction="horizontal" style={styles.row}>
        <Box2 direction="vertical" style={globalStyles.flexOne}>
          <Text selectable lineClamp={1} type="BodySemibold">
            {address}
          </Text>
          <Box2 direction="horizontal" gap="xtiny">
            {!verified && <Meta backgroundColor={colors.red} style={styles.tag} title="UNVERIFIED" />}
            {!!status && <Text type="BodySmall">{status}</Text>}
          </Box2>
        </Box2>
        {call.waiting && <ProgressIndicator type="Small" />}
        <Box>
          <Icon
            hint={`Options for ${address}`}
            padding="tiny"
            type="iconfont-gear"
            onClick={toggleShowingPopup}
          />
          {dot && <Box style={[styles.dot, {backgroundColor: dot}]} />}
        </Box>
      </Box2>
      <ErrorLine error={call.error} />
      {popup}
    </>
  )
}

const useStyles = styleSheetCreate(() => ({
  dot: {borderRadius: 4, height: 8, pointerEvents: 'none', position: 'absolute', right: 4, top: 4, width: 8},
  menuHeader: {padding: globalMargins.small},
  row: {minHeight: 44},
  tag: {alignSelf: 'center'},
}))
