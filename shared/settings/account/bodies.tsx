import {Box2, Checkbox, Icon, LabeledInput, PhoneInput, Text} from '@/common-adapters'
import {isLargeScreen} from '@/constants/platform'
import {globalMargins, styleSheetCreate} from '@/styles'

// The fields that the settings and the signup share, each in a frame of their own.

interface EnterEmailBodyProps {
  /** While the address is on its way, what is typed would no longer count. */
  disabled: boolean
  email: string
  onChangeEmail: (email: string) => void
  onChangeSearchable: (searchable: boolean) => void
  onContinue: () => void
  searchable: boolean
}

export const EnterEmailBody = ({
  disabled,
  email,
  onChangeEmail,
  onChangeSearchable,
  onContinue,
  searchable,
}: EnterEmailBodyProps) => {
  const styles = useStyles()
  return (
    <Box2 fullWidth direction="vertical" gap="small">
      <Icon style={styles.picture} type={isLargeScreen ? 'icon-email-add-96' : 'icon-email-add-64'} />
      <LabeledInput
        autoFocus
        disabled={disabled}
        keyboardType="email-address"
        placeholder="Email address"
        textContentType="emailAddress"
        value={email}
        onChangeText={onChangeEmail}
        onEnterKeyDown={onContinue}
      />
      <Checkbox
        checked={searchable}
        disabled={disabled}
        label="Allow friends to find you by this email address"
        onCheck={onChangeSearchable}
      />
    </Box2>
  )
}

interface EnterPhoneNumberBodyProps {
  autoFocus?: boolean
  /** While the number is on its way, a change of the switch would no longer count. */
  disabled: boolean
  /** In E.164 form; empty as long as it can't be a number. */
  onChangeNumber: (phoneNumber: string) => void
  /** Without it the number is searchable. */
  onChangeSearchable?: (searchable: boolean) => void
  onContinue: () => void
  searchable?: boolean
}

export const EnterPhoneNumberBody = ({
  autoFocus = true,
  disabled,
  onChangeNumber,
  onChangeSearchable,
  onContinue,
  searchable = true,
}: EnterPhoneNumberBodyProps) => {
  const styles = useStyles()
  return (
    <Box2 fullWidth direction="vertical" gap="small">
      <Icon
        style={styles.picture}
        type={isLargeScreen ? 'icon-phone-number-add-96' : 'icon-phone-number-add-64'}
      />
      <PhoneInput
        autoFocus={autoFocus}
        onChangeNumber={(e164, valid) => onChangeNumber(valid ? e164 : '')}
        onEnterKeyDown={onContinue}
      />
      {onChangeSearchable ? (
        <Checkbox
          checked={searchable}
          disabled={disabled}
          label="Allow friends to find you by this phone number"
          onCheck={onChangeSearchable}
        />
      ) : (
        <Text type="BodySmall">Allow your friends to find you.</Text>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  picture: {alignSelf: 'center', marginVertical: globalMargins.small},
}))
