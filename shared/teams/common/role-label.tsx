import {Box2, Icon, Text} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import {isOwner, type TeamRoleType, typeToLabel} from '@/constants/teams/roles'
import {useColors} from '@/styles'

const roleIconMap: Readonly<Partial<Record<TeamRoleType, IconType>>> = {
  admin: 'iconfont-crown-admin',
  owner: 'iconfont-crown-owner',
}

interface Props {
  fontSize?: number
  teamRole: TeamRoleType
}

/** Only owners and admins wear one. */
export const RoleCrown = ({fontSize = 12, teamRole}: Props) => {
  const colors = useColors()
  const icon = roleIconMap[teamRole]
  return (
    icon && (
      <Icon color={isOwner(teamRole) ? colors.yellowDark : colors.black_35} fontSize={fontSize} type={icon} />
    )
  )
}

export const RoleLabel = ({fontSize, teamRole}: Props) => (
  <Box2 noShrink direction="horizontal" gap="xtiny">
    <RoleCrown fontSize={fontSize} teamRole={teamRole} />
    <Text type="BodySmall">{typeToLabel[teamRole] ?? 'None'}</Text>
  </Box2>
)
