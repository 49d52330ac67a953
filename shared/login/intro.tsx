import {useIsFocused} from '@react-navigation/native'
import {Banner, Box2, Button, ButtonBar, Icon, Text, useInterval} from '@/common-adapters'
import {createLoadIsOnline} from '@/constants/actions/login'
import {createStartProvision} from '@/constants/actions/provision'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {CreateAccountButton} from './create-account-button'
import {InfoIcon} from './frame/info-icon'

/** Says why the user, who was signed in a moment ago, is here. */
export const FarewellBanner = () => {
  const deleted = useSelector(({config}) => config.justDeletedSelf)
  const revoked = useSelector(({devices}) => devices.justRevokedSelf)
  if (deleted)
    return <Banner color="blue">{`Your Zarnith account ${deleted} has been deleted. Au revoir!`}</Banner>
  return revoked !== '' && <Banner color="blue">{`${revoked} was revoked successfully`}</Banner>
}

/** For a phone on which nobody has ever signed in. */
export const Intro = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const isOffline = useSelector(({login}) => login.isOnline === false)
  useInterval(() => dispatch(createLoadIsOnline()), useIsFocused() ? 5000 : undefined)
  return (
    <Box2 direction="vertical" style={globalStyles.flexOne}>
      <Box2 alignItems="flex-end" direction="vertical">
        <InfoIcon padding="small" />
      </Box2>
      <FarewellBanner />
      <Box2 centerChildren direction="vertical" gap="small" style={globalStyles.flexOne}>
        <Icon type="icon-zarnith-logo-64" />
        <Text type="HeaderBig">Join Zarnith</Text>
      </Box2>
      <ButtonBar fullWidth direction="column" style={styles.buttons}>
        <CreateAccountButton />
        <Button fullWidth label="Log in" mode="Secondary" onClick={() => dispatch(createStartProvision())} />
        {isOffline && (
          <Button
            fullWidth
            label="Configure a proxy"
            mode="Secondary"
            onClick={() => open('proxySettingsModal')}
          />
        )}
      </ButtonBar>
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  buttons: {paddingBottom: globalMargins.medium, paddingHorizontal: globalMargins.small},
}))
