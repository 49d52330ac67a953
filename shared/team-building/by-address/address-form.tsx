import {type ReactNode, useState} from 'react'
import {
  Box,
  Box2,
  Button,
  ConnectedUsernames,
  ErrorLine,
  Icon,
  ProgressIndicator,
  ScrollView,
  Text,
} from '@/common-adapters'
import type {TeamBuildingNamespace, TeamBuildingUser} from '@/constants/team-building'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import type {Address} from './use-address'

export interface AddressSearchProps {
  address: Address
  continueLabel: string
  namespace: TeamBuildingNamespace
  onAdd: (user: TeamBuildingUser) => void
}

export interface AddressFieldProps {
  onChange: (address: string, isValid: boolean) => void
  onEnterKeyDown: () => void
}

interface AddressFormProps extends AddressSearchProps {
  Field: (props: AddressFieldProps) => ReactNode
  service: 'email' | 'phone'
}

/** Picks somebody by one number or address, whether or not it belongs to a user. */
export const AddressForm = ({address, continueLabel, Field, namespace, onAdd, service}: AddressFormProps) => {
  const styles = useStyles()
  // Each pick gets a fresh field.
  const [picks, setPicks] = useState(0)
  const {change, clear, error, isSearching, user} = address
  const username = user?.serviceMap.zarnith

  const add = () => {
    if (!user) return
    onAdd(user)
    clear()
    setPicks(picks + 1)
  }
  return (
    <ScrollView contentContainerStyle={styles.form}>
      <Field key={picks} onChange={change} onEnterKeyDown={add} />
      <ErrorLine center error={error} />
      {username ? (
        <UserMatchMention username={username} />
      ) : (
        <Text center type="BodySmall">
          {namespace === 'chat2'
            ? `Start a chat with any ${service} contact, then tell them to install Zarnith. Your messages will unlock after they sign up.`
            : `Add any ${service} contact, then tell them to install Zarnith. They will automatically join the team after they sign up.`}
        </Text>
      )}
      <Box style={styles.room}>{isSearching && <ProgressIndicator />}</Box>
      <Button fullWidth disabled={!user} label={continueLabel} onClick={add} />
    </ScrollView>
  )
}

const UserMatchMention = ({username}: {username: string}) => (
  <Box2 centerChildren direction="horizontal" gap="xtiny">
    <Icon color={useColors().greenDark} sizeType="Tiny" type="iconfont-check" />
    <Text type="BodySmall">
      Great! That's{' '}
      <ConnectedUsernames
        colorFollowing
        inline
        type="BodySmallBold"
        usernames={[username]}
        onUsernameClicked="profile"
      />{' '}
      on Zarnith.
    </Text>
  </Box2>
)

const useStyles = styleSheetCreate(colors => ({
  form: {
    backgroundColor: colors.blueGrey,
    flexGrow: 1,
    gap: globalMargins.small,
    padding: globalMargins.small,
  },
  room: {...globalStyles.flexOne, alignItems: 'center'},
}))
