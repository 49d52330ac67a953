/*
 * Edits a subteam's name and a team's description in one form, and links to the avatar screen. The
 * stored name comes from the team's listing and the description from its details; typed values lie
 * over them until a save. Saving sends only what has changed, then loads the team again, and
 * finally gives the form a new key so that the typed values are dropped.
 */
import {useState} from 'react'
import {Avatar, LabeledInput, NewInput, Text} from '@/common-adapters'
import {createEditTeamDescription, createLoadTeam, createRenameTeam} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ScreenProps} from '@/constants/routes/route-table'
import {isSubteam} from '@/constants/teams/names'
import {getTeamMeta} from '@/constants/teams/selectors'
import {globalMargins} from '@/styles'
import {carryOut} from '@/util/carry-out'
import {useDispatch, useSelector} from '@/util/container'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'
import {DescriptionInput} from '../common/description-input'
import {LoadingRow} from '../common/loading-row'
import {Step} from '../common/step'
import {useTeamDetails} from '../use-team-details'

interface Props extends OfTeam {
  /** Begins in its first field. */
  autoFocus: boolean
  onSaved: () => void
}

const Form = ({autoFocus, onSaved, teamID}: Props) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const team = useTeamDetails(teamID)
  const {teamname} = useSelector(state => getTeamMeta(state, teamID))
  const isSub = isSubteam(teamname)
  // 'acme.dev' splits into 'acme.' and 'dev'. Without a dot, lastIndexOf gives -1, so the prefix
  // is empty and the whole name is left.
  const prefix = teamname.slice(0, teamname.lastIndexOf('.') + 1)
  const storedName = teamname.slice(prefix.length)
  const storedDescription = team.details?.description ?? ''
  // A field that the user hasn't touched follows the store.
  const [typedName, setName] = useState<string>()
  const [typedDescription, setDescription] = useState<string>()
  // A field emptied by the user stays empty, as only a missing value falls back to the store.
  // Typed names lose every character but letters, digits and underscores: 'my-team' becomes
  // 'myteam', and no dot can add a level.
  const name = typedName ?? storedName
  const description = typedDescription ?? storedDescription
  // Case doesn't count: 'Dev' for 'dev' is no rename.
  const isRenamed = name.toLowerCase() !== storedName.toLowerCase()
  // With a new name of fewer than 3 characters, Save stays off even if this is true.
  const isDescribed = description !== storedDescription

  // The steps run one at a time, so a failed rename keeps the description from being sent. The
  // load comes before onSaved, so that the fresh form doesn't start from what was stored before.
  const {error, submit, waiting} = useDialogCall(async () => {
    if (isRenamed)
      await carryOut(dispatch, () => createRenameTeam({newName: prefix + name, oldName: teamname}))
    if (isDescribed) await carryOut(dispatch, () => createEditTeamDescription({description, teamID}))
    await carryOut(dispatch, () => createLoadTeam({teamID}))
  }, onSaved)
  const editAvatar = () =>
    open({props: {sendChatNotification: true, showBack: true, teamID}, selected: 'profileEditAvatar'})
  return (
    <Step
      button={{
        disabled: isRenamed ? name.length < 3 : !isDescribed,
        label: 'Save',
        onClick: () => submit(),
        waiting,
      }}
      error={error}
      isLocked={waiting}
      teamID={teamID}
      title={isSub ? 'Edit subteam info' : 'Edit team info'}
    >
      {team.details ? (
        <>
          <Avatar
            editable
            isTeam
            size={96}
            style={{alignSelf: 'center', marginBottom: globalMargins.tiny}}
            teamname={teamname}
            onEditAvatarClick={editAvatar}
          />
          {isSub ? (
            <NewInput
              autoCapitalize="none"
              autoFocus={autoFocus}
              disabled={waiting}
              maxLength={16}
              placeholder="subteam"
              prefix={prefix}
              value={name}
              onChangeText={text => setName(text.replace(/\W/g, ''))}
            />
          ) : (
            <LabeledInput disabled containerStyle={{opacity: 0.5}} placeholder="Team name" value={teamname} />
          )}
          <Text type="BodySmall">
            {isSub ? 'Subteam names are private.' : "Team names can't be changed."}
          </Text>
          <DescriptionInput
            autoFocus={autoFocus && !isSub}
            disabled={waiting}
            hoverPlaceholder={isSub ? 'What is this subteam about?' : 'What is your team about?'}
            value={description}
            onChangeText={setDescription}
          />
        </>
      ) : (
        <LoadingRow {...team} />
      )}
    </Step>
  )
}

/** It stays open after a save, and begins anew from what is stored. */
export const TeamInfo = ({route}: ScreenProps<'teamEditTeamInfo'>) => {
  // Each save changes the key, which mounts a new form; only the first one takes the focus.
  const [saves, setSaves] = useState(0)
  return (
    <Form
      key={saves}
      autoFocus={saves === 0}
      teamID={route.params.teamID}
      onSaved={() => setSaves(saves + 1)}
    />
  )
}
