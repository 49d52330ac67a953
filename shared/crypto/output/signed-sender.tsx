import {Avatar, Box2, ConnectedUsernames, Icon, ProgressIndicator, Text} from '@/common-adapters'
import {makesMessage} from '@/constants/crypto/operations'
import {globalMargins, styleSheetCreate} from '@/styles'
import {type OperationProps, useIsRunning, useOperation} from '../use-operation'

const OwnSignature = ({username}: {username: string}) => (
  <>
    <Avatar size={16} username={username} />
    <Text type="BodySmall">Signed by you</Text>
    <ConnectedUsernames colorFollowing colorYou type="BodySmallBold" usernames={username} />
  </>
)

const Signer = ({fullname, username}: {fullname?: string; username: string}) => (
  <Box2 direction="horizontal" gap="tiny">
    <Avatar size={32} username={username} />
    <Box2 direction="vertical">
      <ConnectedUsernames colorFollowing colorYou type="BodyBold" usernames={username} />
      {!!fullname && (
        <Text lineClamp={1} type="BodySmall">
          {fullname}
        </Text>
      )}
    </Box2>
  </Box2>
)

const Unsigned = ({isOwn}: {isOwn: boolean}) => (
  <>
    <Icon type="icon-placeholder-secret-user-16" />
    {!isOwn && <Text type="BodySmallSemibold">Anonymous sender</Text>}
    <Text type="BodySmall">{isOwn ? 'Not signed (Sending anonymously)' : '(Not signed)'}</Text>
  </>
)

export const SignedSender = ({operation}: OperationProps) => {
  const styles = useStyles()
  const {outputSenderFullname, outputSenderUsername} = useOperation(operation)
  const isRunning = useIsRunning(operation)
  const isOwn = makesMessage(operation)
  const username = outputSenderUsername?.stringValue()
  return (
    <Box2 noShrink direction="horizontal" gap="xtiny" style={styles.row}>
      {!username ? (
        <Unsigned isOwn={isOwn} />
      ) : isOwn ? (
        <OwnSignature username={username} />
      ) : (
        <Signer fullname={outputSenderFullname?.stringValue()} username={username} />
      )}
      {isRunning && <ProgressIndicator style={styles.spinner} />}
    </Box2>
  )
}

const useStyles = styleSheetCreate(() => ({
  row: {paddingHorizontal: globalMargins.small, paddingVertical: globalMargins.xsmall},
  spinner: {marginLeft: 'auto'},
}))
