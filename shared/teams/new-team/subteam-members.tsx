import {useState} from 'react'
import {Avatar, CheckCircle, HeaderLink, List, SearchFilter, Text} from '@/common-adapters'
import {createSetTeamWizardSubteamMembers, createStartAddMembersWizard} from '@/constants/actions/teams'
import {newTeamWizardTeamID, noTeamID} from '@/constants/teams/ids'
import {isBot} from '@/constants/teams/roles'
import {getTeamMeta} from '@/constants/teams/selectors'
import {useDispatch, useSelector} from '@/util/container'
import {useTicks} from '@/util/use-ticks'
import {matches} from '@/util/words'
import {useAddMembersWizard} from '../add-members/use-wizard'
import {LoadingRow} from '../common/loading-row'
import {Row} from '../common/row'
import {Step} from '../common/step'
import {useTeamDetails} from '../use-team-details'

export const AddSubteamMembers = () => {
  const dispatch = useDispatch()
  const parentID = useSelector(({teams}) => teams.newTeamWizard.parentTeamID ?? noTeamID)
  const {teamname} = useSelector(state => getTeamMeta(state, parentID))
  const you = useSelector(({config}) => config.username)
  const parent = useTeamDetails(parentID)
  const [search, setSearch] = useState('')
  const eligible = [...(parent.details?.members.values() ?? [])].filter(
    ({type, username}) => !isBot(type) && username !== you
  )
  const names = new Set(eligible.map(({username}) => username))
  // The user may have picked people before, and gone back.
  const {addingMembers, isNewTeam} = useAddMembersWizard()
  const picked = isNewTeam ? addingMembers.map(({assertion}) => assertion) : []
  const {setTicked, ticked, toggle} = useTicks(picked.filter(name => names.has(name)))
  const members = [...ticked, ...picked.filter(name => !names.has(name))]
  const shown = eligible.filter(({fullName, username}) => matches(search, fullName, username))
  const hasAll = ticked.length === eligible.length
  const next = () =>
    dispatch(
      members.length > 0
        ? createSetTeamWizardSubteamMembers({members})
        : createStartAddMembersWizard({teamID: newTeamWizardTeamID})
    )
  return (
    <Step
      isList
      right={<HeaderLink label={members.length > 0 ? 'Done' : 'Skip'} onClick={next} />}
      teamID={newTeamWizardTeamID}
      title="Add members"
    >
      <SearchFilter
        icon="iconfont-search"
        placeholderText={`Search ${eligible.length} members`}
        onChange={setSearch}
      />
      <Row
        after={
          <Text
            standsAlone
            type="BodyPrimaryLink"
            onClick={() => setTicked(hasAll ? [] : eligible.map(({username}) => username))}
          >
            {hasAll ? 'Select none' : 'Select all'}
          </Text>
        }
      >
        <Text lineClamp={1} type="BodySmallSemibold">{`Members of ${teamname}`}</Text>
      </Row>
      {!parent.details && <LoadingRow {...parent} />}
      <List
        items={shown}
        keyProperty="username"
        renderItem={({item: {fullName, username}}) => (
          <Row
            after={
              <CheckCircle
                checked={ticked.includes(username)}
                hint={username}
                onCheck={() => toggle(username)}
              />
            }
            before={<Avatar size={32} username={username} />}
            onClick={() => toggle(username)}
          >
            <Text type="BodySemibold">{username}</Text>
            <Text lineClamp={1} type="BodySmall">
              {fullName}
            </Text>
          </Row>
        )}
      />
    </Step>
  )
}
