import {BackArrow, Box, Button, CancelLink, HeaderLink} from '@/common-adapters'
import type {ModalHeaderProps} from '@/common-adapters/modal/header'
import type {TeamBuildingParams} from '@/constants/routes/team-building'
import {noTeamID} from '@/constants/teams/ids'
import {globalStyles} from '@/styles'
import {ModalTitle} from '@/teams/common/modal-title'

export const finishLabel = ({goButtonLabel = 'Start', namespace}: TeamBuildingParams) =>
  namespace === 'teams' ? 'Done' : goButtonLabel

interface Controls {
  hasTeamSoFar: boolean
  onClose: () => void
  onFinishTeamBuilding: () => void
}

export const modalHeaderProps = (
  params: TeamBuildingParams,
  {hasTeamSoFar, onClose, onFinishTeamBuilding}: Controls
): ModalHeaderProps => {
  const {namespace, teamID = noTeamID, title} = params
  const label = finishLabel(params)
  const onClick = hasTeamSoFar ? onFinishTeamBuilding : undefined
  // It keeps its room, so that the title doesn't move with the first pick.
  const rightButton = (
    <Box aria-hidden={!hasTeamSoFar} style={!hasTeamSoFar && globalStyles.opacity0}>
      {namespace === 'teams' ? (
        <HeaderLink label={label} onClick={onClick} />
      ) : (
        <Button small label={label} type="Success" onClick={onClick} />
      )}
    </Box>
  )
  if (namespace === 'teams')
    return {
      hideBorder: true,
      leftButton: <BackArrow onClick={onClose} />,
      rightButton,
      title: <ModalTitle teamID={teamID} title="Search people" />,
    }
  return {
    hideBorder: true,
    leftButton: <CancelLink onClick={onClose} />,
    rightButton: (namespace === 'chat2' || namespace === 'crypto') && rightButton,
    title,
  }
}
