import {useState} from 'react'
import {
  Avatar,
  Box2,
  Button,
  CancelLink,
  ClickableBox,
  Divider,
  ListItem2,
  Modal,
  ProgressIndicator,
  Text,
  WaitingButton,
} from '@/common-adapters'
import {createShowUserProfile} from '@/constants/actions/profile'
import {createStartProvision} from '@/constants/actions/provision'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {type ConfiguredAccount, loginAsOtherUserWaitingKey, prepareAccountRows} from '@/constants/config'
import {waitingKey} from '@/constants/login'
import {getDetails} from '@/constants/tracker'
import {getFullname} from '@/constants/users'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {dispatchAll} from '@/util/listener'
import {switchAccount} from '@/util/switch-account'
import {useNavigate} from '@/util/use-navigate'

const You = ({isLocked, username}: {isLocked: boolean; username: string}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const fullname = useSelector(state => getDetails(state, username).fullname ?? getFullname(state, username))
  const showProfile = () => dispatchAll(dispatch, [createClearModals(), createShowUserProfile({username})])
  return (
    <Box2 fullWidth direction="vertical" gap="small" style={styles.you}>
      <ClickableBox role="link" style={styles.person} onClick={isLocked ? undefined : showProfile}>
        <Avatar size={128} username={username} />
        <Text type="Header">{username}</Text>
        {!!fullname && (
          <Text lineClamp={1} type="BodySemibold">
            {fullname}
          </Text>
        )}
      </ClickableBox>
      <Button
        fullWidth
        disabled={isLocked}
        label="View/Edit profile"
        mode="Secondary"
        onClick={showProfile}
      />
      <WaitingButton
        fullWidth
        label="Log in as another user"
        disabled={isLocked}
        waitingKey={loginAsOtherUserWaitingKey}
        onClick={() => dispatch(createStartProvision())}
      />
    </Box2>
  )
}

interface AccountRowProps {
  account: ConfiguredAccount
  firstItem: boolean
  isTapped: boolean
  onClick: () => void
}

const AccountRow = ({
  account: {hasStoredSecret, username},
  firstItem,
  isTapped,
  onClick,
}: AccountRowProps) => {
  const styles = useStyles()
  const waiting = useAnyWaiting(waitingKey)
  const fullname = useSelector(state => getFullname(state, username))
  const details = [!hasStoredSecret && 'Signed out', fullname].filter(Boolean).join(' · ')
  return (
    <ListItem2
      action={waiting && isTapped && <ProgressIndicator type="Large" />}
      body={
        <>
          <Text type="BodySemibold">{username}</Text>
          {!!details && (
            <Text lineClamp={1} type="BodySmall">
              {details}
            </Text>
          )}
        </>
      }
      firstItem={firstItem}
      icon={<Avatar size={48} username={username} />}
      innerStyle={waiting && styles.faint}
      type="Large"
      onClick={waiting ? undefined : onClick}
    />
  )
}

/** Who is signed in, and who else could be. */
export const AccountSwitcher = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const username = useSelector(({config}) => config.username)
  const accounts = useSelector(({config}) => config.configuredAccounts)
  const [tapped, setTapped] = useState('')
  const isLeaving = useAnyWaiting(loginAsOtherUserWaitingKey, waitingKey)
  const signOut = () =>
    dispatchAll(dispatch, [createClearModals(), createNavigateAppend({path: ['settingsTabs.logOutTab']})])
  return (
    <Modal
      header={{
        hideBorder: true,
        leftButton: <CancelLink isLocked={isLeaving} onClick={close} />,
        rightButton: (
          <Text
            standsAlone
            style={[styles.red, isLeaving && styles.faint]}
            type="BodyBigLink"
            onClick={isLeaving ? undefined : signOut}
          >
            Sign out
          </Text>
        ),
      }}
    >
      <You isLocked={isLeaving} username={username} />
      <Divider />
      {prepareAccountRows(accounts, username).map((account, index) => (
        <AccountRow
          key={account.username}
          account={account}
          firstItem={index === 0}
          isTapped={tapped === account.username}
          onClick={() => {
            setTapped(account.username)
            dispatchAll(dispatch, switchAccount(account))
          }}
        />
      ))}
    </Modal>
  )
}

const useStyles = styleSheetCreate(colors => ({
  faint: {opacity: 0.5},
  person: {alignItems: 'center', gap: globalMargins.xtiny},
  red: {color: colors.redDarkOrRed},
  you: {padding: globalMargins.small},
}))
