import {Dropdown, Text} from '@/common-adapters'
import type {ConfiguredAccount} from '@/constants/config'
import {styleSheetCreate} from '@/styles'

interface Props {
  accounts: ReadonlyArray<ConfiguredAccount>
  disabled?: boolean
  onOther: () => void
  onPick: (account: ConfiguredAccount) => void
  selected: string
}

export const UserDropdown = ({accounts, disabled, onOther, onPick, selected}: Props) => {
  const styles = useStyles()
  const labels = accounts.map(({hasStoredSecret, username}) =>
    hasStoredSecret ? `${username} (Signed in)` : username
  )
  return (
    <Dropdown
      disabled={disabled}
      items={[...labels, 'Someone else...'].map(label => (
        <Text key={label} type="BodyBig">
          {label}
        </Text>
      ))}
      selected={
        <Text center style={styles.selected} type="Header">
          {selected || 'Pick an option'}
        </Text>
      }
      onChangedIdx={index => {
        const account = accounts[index]
        if (!account) onOther()
        else if (account.username !== selected) onPick(account)
      }}
    />
  )
}

const useStyles = styleSheetCreate(colors => ({selected: {color: colors.orange}}))
