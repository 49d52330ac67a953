/*
 * Draws the settings for open teams and for requests to join. Whether the team is open and the
 * role that newcomers get are one setting here, held by useSetting and saved together as openTeam.
 * Ticking the box goes through a warning before it saves, while a picked role is saved at once.
 * The box about requests is a setting of its own, shown only while the team isn't open.
 */
import {useState} from 'react'
import {Box2, Checkbox, InlineDropdown, SaveError} from '@/common-adapters'
import {createLoadTeam, createSetPublicity} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {getTeamDetails, getTeamMeta} from '@/constants/teams/selectors'
import {useEvent, useSelector} from '@/util/container'
import {useLoadAction} from '@/util/use-load-action'
import {useNavigate} from '@/util/use-navigate'
import {useSetting} from '@/util/use-setting'
import {pluralize} from '@/util/words'
import {FloatingRolePicker} from '../../role-picker'
import {SettingBox} from './setting-box'

const disabledRoles = {
  admin: "Users can't join open teams as admins.",
  owner: "Users can't join open teams as owners.",
}

/** How strangers get into the team. */
export const AccessSettings = ({teamID}: OfTeam) => {
  const {open: openRoute} = useNavigate()
  const {teamname} = useSelector(state => getTeamMeta(state, teamID))
  const stored = useSelector(state => getTeamDetails(state, teamID).settings)
  const can = useSelector(state => getCanPerformByID(state, teamID))
  // The store names the role openJoinAs, but the action wants joinAs, so the pair is built in the
  // shape in which it is saved. The load action is for rereading the settings on request.
  const {error, set, value} = useSetting(
    {joinAs: stored.openJoinAs, open: stored.open},
    openTeam => createSetPublicity({settings: {openTeam}, teamID}),
    useLoadAction(createLoadTeam({teamID}), '', {onlyOnRequest: true})
  )
  // A press on the role label sets this to value.open. While the team is closed that is false, so
  // the faded label doesn't open the picker.
  const [isPicking, setPicking] = useState(false)
  // Both halves are saved at once, so the role has to be carried over from value when only the
  // flag changes.
  const setOpen = useEvent((open: boolean) => set({...value, open}))
  // Nothing is saved by the tick itself. The box goes on showing value.open until onConfirm calls
  // setOpen, so backing out of the warning needs no undoing.
  const warn = (isOpenTeam: boolean) =>
    openRoute({
      props: {isOpenTeam, onConfirm: () => setOpen(isOpenTeam), teamname},
      selected: 'openTeamWarning',
    })
  return (
    <>
      {can.changeOpenTeam && (
        <Box2 direction="vertical" gap="xtiny">
          <Checkbox
            checked={value.open}
            label="Make this an open team"
            labelSubtitle="Anyone will be able to join immediately. Users will join as"
            onCheck={warn}
          />
          <FloatingRolePicker
            plural
            disabledRoles={disabledRoles}
            open={isPicking}
            presetRole={value.joinAs}
            onCancel={() => setPicking(false)}
            onConfirm={joinAs => {
              // The picker closes before the save has finished; a failure shows in the SaveError
              // below it.
              setPicking(false)
              set({...value, joinAs})
            }}
          >
            <InlineDropdown
              containerStyle={{alignSelf: 'flex-start', marginLeft: 60, opacity: value.open ? 1 : 0.4}}
              label={pluralize(value.joinAs)}
              textWrapperType="BodySmall"
              onPress={() => setPicking(value.open)}
            />
          </FloatingRolePicker>
          <SaveError error={error} />
        </Box2>
      )}
      {can.changeTarsDisabled && !value.open && (
        <SettingBox
          label="Don't allow requests to join this team"
          load={createLoadTeam({teamID})}
          save={ignoreAccessRequests => createSetPublicity({settings: {ignoreAccessRequests}, teamID})}
          stored={stored.tarsDisabled}
          subtitle="Requests to join this team will be silently ignored by all admins."
        />
      )}
    </>
  )
}
