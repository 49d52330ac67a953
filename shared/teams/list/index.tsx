/*
 * Builds the page that lists the user's teams. The root sets up the subscriptions and the reload
 * wrapper; inside it, the list reads the store, orders the teams and lays out deleted-team
 * banners, team rows and the footer as three sections.
 */
import {shallowEqual} from 'react-redux'
import {Banner, Reloadable} from '@/common-adapters'
import {teamsLoadedWaitingKey} from '@/constants/teams/waiting-keys'
import {useSelector} from '@/util/container'
import {useActivityLevels} from '../common/activity'
import {Page} from '../common/page'
import {makeSection, makeSingleRow, Sections} from '../common/sections'
import {TeamRow} from '../team-row'
import {useTeamsSubscribe} from '../use-subscriptions'
import {useTeamListLoad} from '../use-team-list-load'
import {TeamBigButtons} from './big-buttons'
import {TeamsFooter} from './footer'
import {orderTeams} from './order'
import {SortHeader} from './sort-header'

const Teams = () => {
  // Picks exactly the fields that the ordering needs. The object is new on each run, so
  // `shallowEqual` keeps unrelated store changes from rendering the list again.
  const inputs = useSelector(
    ({teams: {activityLevels, newTeamRequests, newTeams, teamIDToResetUsers, teamListSort, teamMeta}}) => ({
      activityLevels,
      newTeamRequests,
      newTeams,
      teamIDToResetUsers,
      teamListSort,
      teamMeta,
    }),
    shallowEqual
  )
  const deletedTeams = useSelector(({teams}) => teams.deletedTeams)
  const ordered = orderTeams(inputs)
  const sections = [
    makeSection({
      data: deletedTeams,
      key: 'deleted',
      // Deleted teams are keyed by name, so two entries with the same name would clash.
      keyOf: ({teamName}) => teamName,
      renderItem: ({item: {deletedBy, teamName}}) => (
        <Banner color="blue">{`The ${teamName} team was deleted by ${deletedBy}.`}</Banner>
      ),
    }),
    makeSection({
      data: ordered,
      key: 'teams',
      keyOf: ({id}) => id,
      // A team row counts as first only when no banner stands above it: with one deleted team, the
      // row at index 0 gets `firstItem` false.
      renderItem: ({index, item}) => (
        <TeamRow firstItem={index === 0 && deletedTeams.length === 0} showChat={false} teamID={item.id} />
      ),
    }),
    makeSingleRow('footer', <TeamsFooter empty={ordered.length === 0} />),
  ]
  return (
    <Sections
      header={
        <>
          <TeamBigButtons />
          <SortHeader />
        </>
      }
      sections={sections}
    />
  )
}

export const TeamsRoot = () => {
  const {reload} = useTeamListLoad()
  // Feeds the error filter below, which answers true only while the store holds no team. The
  // footer shows load errors by itself.
  const isEmpty = useSelector(({teams}) => teams.teamMeta.size === 0)
  useTeamsSubscribe()
  useActivityLevels(true)
  return (
    <Page>
      <Reloadable errorFilter={() => isEmpty} waitingKeys={teamsLoadedWaitingKey} onReload={reload}>
        <Teams />
      </Reloadable>
    </Page>
  )
}
TeamsRoot.navigationOptions = {title: 'Teams'}
