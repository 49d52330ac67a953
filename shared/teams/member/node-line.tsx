/*
 * Draws the common line for a team of the tree, with avatar, name, an optional subtitle and room
 * for an action. Rows for members and for non-members both build on it.
 */
import type {ReactNode} from 'react'
import {Avatar, ListItem2, Text} from '@/common-adapters'
import {useColors} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {useTeamDetailsSubscribe} from '../use-subscriptions'
import type {MembershipNode} from './use-memberships'

interface Props {
  /** At the right end. */
  children?: ReactNode
  firstItem: boolean
  node: MembershipNode
  /**
   * Without it the line as a whole has no press action; the team name still opens the team.
   */
  onClick?: () => void
  subtitle: string
}

/** The line that names a team of the tree. */
export const NodeLine = ({children, firstItem, node: {teamID, teamname}, onClick, subtitle}: Props) => {
  const colors = useColors()
  const {open} = useNavigate()
  // Each line subscribes for its own team, so the subscriptions last as long as the lines are
  // mounted.
  useTeamDetailsSubscribe(teamID)
  const body = (
    <>
      <Text
        lineClamp={1}
        style={{color: colors.black}}
        type="BodySemiboldLink"
        onClick={() => open({props: {teamID}, selected: 'team'})}
      >
        {teamname}
      </Text>
      {!!subtitle && <Text type="BodySmall">{subtitle}</Text>}
    </>
  )
  return (
    <ListItem2
      fullDivider
      action={children}
      body={body}
      firstItem={firstItem}
      icon={<Avatar isTeam size={32} teamname={teamname} />}
      type="Large"
      onClick={onClick}
    />
  )
}
