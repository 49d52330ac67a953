/*
 * Lets a team's avatar be picked, placed and saved, for an existing team or as a step in making a
 * new one. useAvatar holds the picture and runs the save, while this page decides which action the
 * save dispatches. In the wizard, the earlier answer from the store seeds both the picture and its
 * crop.
 */
import {HeaderLink} from '@/common-adapters'
import {createSetTeamWizardAvatar, createUploadTeamAvatar} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getTeamMeta} from '@/constants/teams/selectors'
import {Step} from '@/teams/common/step'
import {useKeptAnswers} from '@/teams/new-team/use-kept-answers'
import {useDispatch, useSelector} from '@/util/container'
import {CropArea} from './crop-area'
import {useAvatar} from './use-avatar'

type Props = OfTeam & ScreenProps<'profileEditAvatar'>['route']['params']

/** Places a picture as a team's avatar, or as that of the team being made. */
export const TeamAvatarUpload = ({image, sendChatNotification = false, teamID, wizard}: Props) => {
  const dispatch = useDispatch()
  const {teamname} = useSelector(state => getTeamMeta(state, teamID))
  // Undefined outside the wizard, so that an answer meant for a new team never shows up on an
  // existing team's page.
  const answer = useSelector(({teams}) => (wizard ? teams.newTeamWizard.avatarCrop : undefined))
  const {area, button, error} = useAvatar({
    createSave: ({crop, filename}, picked) =>
      wizard
        ? createSetTeamWizardAvatar({crop: {crop, image: picked}, filename})
        : createUploadTeamAvatar({crop, filename, sendChatNotification, teamname}),
    crop: answer?.crop,
    image: image ?? answer?.image,
    isOptional: wizard,
  })
  const {image: picked} = area
  // Compared by identity: the stored picture shown again is the same object and doesn't count as
  // new.
  const isNew = picked && picked !== answer?.image
  // Just the picture is handed over here, without a crop, because the placing isn't known until
  // the button is pressed.
  useKeptAnswers(wizard && isNew ? {avatarCrop: {image: picked}} : undefined)
  return (
    <Step
      button={{...button, label: wizard ? 'Continue' : 'Save'}}
      error={error}
      isLocked={button.waiting}
      right={wizard && <HeaderLink label="Skip" onClick={() => dispatch(createSetTeamWizardAvatar())} />}
      teamID={teamID}
      title={wizard ? 'Upload avatar' : 'Change avatar'}
    >
      <CropArea {...area} />
    </Step>
  )
}
