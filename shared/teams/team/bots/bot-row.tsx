/*
 * Draws one bot of a team with its name, its owner, a description if there is one and a menu for
 * its settings. Two sources are combined: the team's member record and the featured bot entry,
 * which may be missing or arrive later. The row renders without either, falling back step by step
 * to the username.
 */
import {Avatar, ConnectedUsernames, ListItem2, Text} from '@/common-adapters'
import {createShowUserProfile} from '@/constants/actions/profile'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {initialMemberInfo} from '@/constants/teams/members'
import {getCanPerformByID, getRole} from '@/constants/teams/permissions'
import {getTeamDetails} from '@/constants/teams/selectors'
import {globalMargins, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {withoutDirectionMarks} from '@/util/directions'
import {useNavigate} from '@/util/use-navigate'
import {MoreButton} from '../../common/more-button'

export const BotRow = ({
  firstItem = false,
  teamID,
  username,
}: OfTeam & {firstItem?: boolean; username: string}) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const {open} = useNavigate()
  // A username that is not among the members gets the shared initial record, so the destructuring
  // cannot fail. Since it is one constant, the selector does not yield a new object on each run.
  const {fullName, status} = useSelector(
    state => getTeamDetails(state, teamID).members.get(username) ?? initialMemberInfo
  )
  // Undefined until the bot's entry is in the store. The hook that builds the bot section asks for
  // the missing ones.
  const featured = useSelector(({chat2}) => chat2.featuredBotsMap.get(username))
  // This permission does not decide whether there is a menu. It switches the label between editing
  // and viewing and adds "Uninstall".
  const {manageBots} = useSelector(state => getCanPerformByID(state, teamID))
  // A bot's settings belong to the team's chat.
  const isMember = useSelector(state => getRole(state, teamID) !== 'none')
  // Both bot modals take the same parameters, with the username under the key botUsername.
  const props = {botUsername: username, teamID}
  const menu = (
    <MoreButton
      hint={`More actions for ${username}`}
      items={[
        {
          icon: 'iconfont-gear',
          // Both labels open the same modal with the same parameters.
          onClick: () => open({props, selected: 'chatInstallBot'}),
          title: manageBots ? 'Edit settings' : 'View settings',
        },
        manageBots && {
          danger: true,
          icon: 'iconfont-remove',
          onClick: () => open({props, selected: 'chatConfirmRemoveBot'}),
          title: 'Uninstall',
        },
      ]}
    />
  )
  const body = (
    <>
      <Text lineClamp={1} type="BodySmall">
        <Text
          style={{color: colors.black}}
          type="BodySmallSemibold"
          onClick={() => dispatch(createShowUserProfile({username}))}
        >
          {withoutDirectionMarks(featured ? featured.botAlias : fullName) || username}
        </Text>
        {'\u00a0• by\u00a0'}
        {featured?.ownerTeam ? (
          `@${featured.ownerTeam}`
        ) : (
          <ConnectedUsernames
            inline
            withProfileCardPopup
            prefix="@"
            type="BodySmallBold"
            usernames={featured?.ownerUser || username}
            onUsernameClicked="profile"
          />
        )}
      </Text>
      {!!featured?.description && (
        <Text lineClamp={1} style={{paddingRight: globalMargins.tiny}} type="BodySmall">
          {featured.description}
        </Text>
      )}
    </>
  )
  // Members get the menu, others only the row. A bot whose status is anything but active stands
  // out by its background.
  return (
    <ListItem2
      action={isMember && menu}
      body={body}
      firstItem={firstItem}
      icon={<Avatar size={48} username={username} onClick="profile" />}
      style={status !== 'active' && {backgroundColor: colors.blueLighter2}}
      type="Large"
    />
  )
}
