import {createShowUserProfile} from '@/constants/actions/profile'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import type {TeamID} from '@/constants/teams/ids'
import {useDispatch, useSelector} from '@/util/container'
import {NameWithIcon, type NameWithIconProps} from '.'

type Props = Omit<NameWithIconProps, 'clickType' | 'onClick'> & {
  /** "profile" and "tracker" open what there is to know of the user or the team. */
  onClick?: NameWithIconProps['onClick'] | 'profile' | 'tracker'
}

export const ConnectedNameWithIcon = ({onClick, ...props}: Props) => {
  const {teamname, username} = props
  const dispatch = useDispatch()
  const teamID = useSelector(({teams}) => (teamname ? teams.teamNameToID.get(teamname) : undefined))
  const showTeam = (id: TeamID) => {
    dispatch(createClearModals())
    dispatch(createNavigateAppend({path: [{props: {teamID: id}, selected: 'team'}]}))
  }
  const show = username
    ? () => dispatch(createShowUserProfile({username}))
    : teamID && (() => showTeam(teamID))
  return (
    <NameWithIcon
      {...props}
      clickType="onClick"
      onClick={typeof onClick === 'string' ? show || undefined : onClick}
    />
  )
}
