/*
 * Shows who an encrypted message is for, as a row above the text. With no recipients it offers a
 * field that opens the people search when focused; otherwise it lists the names with an icon to
 * remove them. The names are read from the store, so the row switches between the two forms by
 * itself when they change there.
 */
import {Box2, ConnectedUsernames, Icon, PlainInput, Text} from '@/common-adapters'
import {createClearRecipients} from '@/constants/actions/crypto'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {appendEncryptRecipientsBuilder} from '@/team-building/open'
import {useDispatch, useSelector} from '@/util/container'
import {useIsRunning} from '../use-operation'

/**
 * While encryption runs, both handlers are undefined, so the recipients can't be changed from this
 * row under a running operation.
 */
export const Recipients = () => {
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  // The icon's action carries no username: it clears the whole list rather than one person.
  const recipients = useSelector(({crypto}) => crypto.encrypt.recipients)
  const isLocked = useIsRunning('encrypt')
  return (
    <Box2 noShrink direction="horizontal" gap="tiny" style={styles.row}>
      <Text type="BodyTinySemibold">To:</Text>
      {recipients.length > 0 ? (
        <>
          <Box2 direction="vertical" style={globalStyles.flexOne}>
            <ConnectedUsernames colorFollowing type="BodyBold" usernames={recipients} />
          </Box2>
          <Icon
            color={colors.black_20}
            hint="Remove recipients"
            padding="tiny"
            type="iconfont-remove"
            onClick={isLocked ? undefined : () => dispatch(createClearRecipients())}
          />
        </>
      ) : (
        <PlainInput
          dummyInput
          placeholder="Search people"
          onFocus={isLocked ? undefined : () => dispatch(appendEncryptRecipientsBuilder())}
        />
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  row: {
    borderBottomColor: colors.black_10,
    borderBottomWidth: 1,
    minHeight: 48,
    paddingLeft: globalMargins.small,
    paddingRight: globalMargins.tiny,
  },
}))
