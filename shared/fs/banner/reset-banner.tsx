import {Box2, Button, ConnectedUsernames, Icon, Text} from '@/common-adapters'
import {createLetResetUserBackIn} from '@/constants/actions/fs'
import {createShowUserProfile} from '@/constants/actions/profile'
import {folderNameWithoutUsers} from '@/constants/fs/folder-names'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {type FsPath, getPathName, getPathParent, getTlfPath, pathConcat} from '@/constants/fs/paths'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {useTlfOf} from '../common'

/** Some who share the folder have new keys, and wait to be let back in. */
export const ResetParticipantsBanner = ({path}: {path: FsPath}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {resetParticipants, teamId} = useTlfOf(path)
  const tlfPath = getTlfPath(path)
  if (!tlfPath || !resetParticipants.length) return null
  const several = resetParticipants.length > 1
  const openWithoutThem = () =>
    dispatch(
      makeActionForOpenPathInFilesTab(
        pathConcat(
          getPathParent(tlfPath),
          folderNameWithoutUsers(getPathName(tlfPath), new Set(resetParticipants))
        )
      )
    )
  const line = {center: true, style: styles.text, type: 'BodySemibold'} as const
  return (
    <Box2 centerChildren fullWidth direction="vertical" gap="small" style={styles.banner}>
      <Icon type="icon-skull-64" />
      <Text {...line}>
        <ConnectedUsernames
          inline
          inlineGrammar
          showAnd
          colorBroken={false}
          colorFollowing={false}
          containerStyle={[styles.text, styles.link]}
          type="BodySemiboldLink"
          usernames={resetParticipants}
          onUsernameClicked="profile"
        />
        {`\u00a0lost all of their devices and ${several ? 'these accounts have' : 'this account has'} new keys.`}
      </Text>
      <Text {...line}>
        If you want to let them into this folder and the matching chat, you should either:
      </Text>
      <Text {...line}>1. Be satisfied with their new proofs, or</Text>
      <Text {...line}>2. Know them outside Zarnith and have gotten a thumbs up from them.</Text>
      <Text {...line}>Don't let them in until one of those is true.</Text>
      {resetParticipants.map(username => (
        <Box2 key={username} fullWidth direction="vertical" gap="tiny">
          <Button
            fullWidth
            backgroundColor="red"
            label={`View ${username}'s profile`}
            mode="Secondary"
            onClick={() => dispatch(createShowUserProfile({username}))}
          />
          {!!teamId && (
            <Button
              fullWidth
              backgroundColor="red"
              label={`Let ${username} back in`}
              type="Danger"
              onClick={() => dispatch(createLetResetUserBackIn({id: teamId, username}))}
            />
          )}
        </Box2>
      ))}
      {several && (
        <Text {...line}>
          {"Or until you're sure, "}
          <Text {...line} underline onClick={openWithoutThem}>
            open a folder without any of them.
          </Text>
        </Text>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  banner: {backgroundColor: colors.red, padding: globalMargins.medium},
  link: {textDecorationLine: 'underline'},
  text: {color: colors.whiteOrWhite},
}))
