import {Avatar, Box2, Button, ConnectedUsernames, CopyText, Text} from '@/common-adapters'
import {createSetError} from '@/constants/actions/git'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {defaultPath} from '@/constants/fs/paths'
import {browsePathOf, type GitInfo} from '@/constants/git'
import {webHost} from '@/constants/web-links'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import openURL from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'
import {Announcements} from './announcements'

const LastPush = ({repo: {devicename, lastEditTime, lastEditUser, teamname}}: {repo: GitInfo}) => {
  const styles = useStyles()
  const showDevices = () => openURL(`https://${webHost}/${encodeURIComponent(lastEditUser)}/devices`)
  return (
    <Text type="BodySmall">
      {`Last push ${lastEditTime}`}
      {teamname && lastEditUser && (
        <>
          {' by '}
          <Avatar size={16} style={styles.pusher} username={lastEditUser} />
          {'\u00a0'}
          <ConnectedUsernames
            colorFollowing
            inline
            type="BodySmallBold"
            usernames={lastEditUser}
            onUsernameClicked="tracker"
          />
        </>
      )}
      {'. Signed and encrypted using device '}
      <Text type="BodySmallSemiboldItalic" onClick={lastEditUser ? showDevices : undefined}>
        {devicename}
      </Text>
      .
    </Text>
  )
}

/** What an open row shows. */
export const Details = ({repo}: {repo: GitInfo}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {canDelete, id, teamname, url} = repo
  const askToDelete = () => {
    dispatch(createSetError())
    open({props: {id}, selected: 'gitDeleteRepo'})
  }
  return (
    <Box2 direction="vertical" gap="xsmall" style={styles.details}>
      <Box2 direction="vertical" gap="xtiny">
        <Text type="BodySmallSemibold">Clone:</Text>
        <CopyText multiline text={url} />
      </Box2>
      <LastPush repo={repo} />
      {teamname && <Announcements repo={repo} teamname={teamname} />}
      <Box2 direction="horizontal" gap="tiny">
        <Button
          small
          icon="iconfont-file"
          label="View files"
          mode="Secondary"
          type="Dim"
          onClick={() => dispatch(makeActionForOpenPathInFilesTab(browsePathOf(url) ?? defaultPath))}
        />
        {canDelete && (
          <Button small label="Delete repo" mode="Secondary" type="Danger" onClick={askToDelete} />
        )}
      </Box2>
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  details: {paddingBottom: globalMargins.small, paddingHorizontal: globalMargins.small},
  pusher: {top: 3},
}))
