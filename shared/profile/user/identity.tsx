import {Box, Box2, NameWithIcon, Text} from '@/common-adapters'
import {createEditAvatar} from '@/constants/actions/profile'
import {getDetails, getNonUserDetails, isInDoubt} from '@/constants/tracker'
import {globalMargins, padding, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {ThemedSiteIcon} from '../site-icon'
import {Actions} from './actions'
import {Bio} from './bio'
import {Proofs, ProveIt} from './proofs'
import {Teams} from './teams'

/** All that stands above the followers. `color` tells the outcome of the check. */
export const Identity = ({color, username}: {color: string; username: string}) => {
  const colors = useColors()
  const styles = useStyles()
  const dispatch = useDispatch()
  const reason = useSelector(root => getDetails(root, username).reason)
  const inDoubt = useSelector(root => isInDoubt(root, username))
  const isYou = useSelector(({config}) => config.username === username)
  const nonUser = useSelector(root =>
    getDetails(root, username).state === 'notAUserYet' ? getNonUserDetails(root, username) : undefined
  )
  const title = nonUser && (
    <Box2 centerChildren fullWidth direction="horizontal" gap="tiny">
      {nonUser.siteIcon.length > 0 && <ThemedSiteIcon icons={nonUser} />}
      <Text center selectable style={styles.title} type="HeaderBig">
        {nonUser.formattedName || nonUser.assertionValue || username}
      </Text>
    </Box2>
  )
  return (
    <>
      <Box style={[styles.band, {backgroundColor: color}]}>
        {!!reason && (
          <Text center style={styles.reason} type="BodySmallSemibold">
            {reason}
          </Text>
        )}
      </Box>
      <Box style={styles.body}>
        <NameWithIcon
          selectable
          avatarImageOverride={nonUser?.pictureUrl || undefined}
          clickType="onClick"
          // The green of somebody followed would say that all is well.
          colorFollowing={!inDoubt}
          editableIcon={isYou}
          hideFollowingOverlay={inDoubt}
          notFollowingColorOverride={colors.orange}
          size="huge"
          title={title}
          username={username}
          withProfileCardPopup={false}
          onEditIcon={() => dispatch(createEditAvatar())}
        />
        <Bio username={username} />
        <Actions username={username} />
        <Teams username={username} />
        {nonUser ? <ProveIt person={nonUser} /> : <Proofs username={username} />}
      </Box>
    </>
  )
}

/** The avatar lies half on the band. */
const halfAvatar = 64

const useStyles = styleSheetCreate(colors => ({
  band: padding(globalMargins.tiny, globalMargins.medium, halfAvatar),
  body: {
    ...padding(0, globalMargins.medium, globalMargins.small),
    gap: globalMargins.xsmall,
    marginTop: -halfAvatar,
  },
  reason: {color: colors.whiteOrWhite, paddingBottom: globalMargins.xsmall},
  title: {flexShrink: 1},
}))
