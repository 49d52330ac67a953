/*
 * Shows one person's place across the tree of a team: the teams they are in, then those they are
 * not in, with failed teams named in a banner on top. The membership hook supplies both lists,
 * which may grow while loading goes on, and the tick list remembers which rows are unfolded by
 * team ID. The page also closes itself when the person stops being a member of the team it was
 * opened for.
 */
import {useEffect, useRef} from 'react'
import {Banner, BannerParagraph} from '@/common-adapters'
import type {ScreenProps} from '@/constants/routes/route-table'
import type {TeamID} from '@/constants/teams/ids'
import {niceError} from '@/engine/errors'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {useTicks} from '@/util/use-ticks'
import {makeLoadingRow} from '../common/loading-row'
import {Page, pageOptions} from '../common/page'
import {makeSection, Sections} from '../common/sections'
import {useTeamsSubscribe} from '../use-subscriptions'
import {useTeamDetails} from '../use-team-details'
import {TeamMemberHeader} from './header'
import {NodeInRow} from './node-in-row'
import {NodeNotInRow} from './node-not-in-row'
import {useMemberships} from './use-memberships'

const useNavUpIfRemovedFromTeam = (teamID: TeamID, username: string) => {
  const {close} = useNavigate()
  const isListed = useSelector(({teams}) => teams.teamMeta.has(teamID))
  // Needs both the loaded details and the team's entry in `teamMeta`. When the team itself
  // vanishes from the list, this turns false even if its details are still held.
  const isMember = !!useTeamDetails(teamID).details?.members.has(username) && isListed
  // Remembers the value of the last effect run, so that only a change from member to non-member
  // closes the page. The sequence false, true, false closes it at the end; false, false does not,
  // so the page stays open while details load or for somebody who was never in the team.
  const wasMember = useRef(false)
  useEffect(() => {
    if (wasMember.current && !isMember) close()
    wasMember.current = isMember
  }, [close, isMember])
}

export const TeamMember = ({route}: ScreenProps<'teamMember'>) => {
  const {teamID, username} = route.params
  useNavUpIfRemovedFromTeam(teamID, username)
  useTeamsSubscribe()
  const isMe = useSelector(({config}) => config.username === username)
  const {error, failures, loading, nodesIn, nodesNotIn, reload} = useMemberships(teamID, username)
  const {ticked: expanded, toggle} = useTicks()
  const who = isMe ? 'You are' : `${username} is`
  // An error of the whole load hides the failures of single teams, as the banner shows one kind or
  // the other.
  const problems = error ? [niceError(error)] : failures
  // Entries may be false, which leaves a section out. The loading row appears only while both
  // lists are empty; once one has a node, the spinner in its title takes over.
  const sections = [
    nodesIn.length > 0 &&
      makeSection({
        data: nodesIn,
        key: 'in',
        keyOf: node => node.teamID,
        // `isParentTeamMe` is true for at most the one row whose team is the page's own, and only
        // when users look at themselves.
        renderItem: ({index, item: node}) => (
          <NodeInRow
            expanded={expanded.includes(node.teamID)}
            firstItem={index === 0}
            isParentTeamMe={isMe && node.teamID === teamID}
            node={node}
            username={username}
            onToggle={() => toggle(node.teamID)}
          />
        ),
        showSpinner: loading,
        title: `${who} a member of:`,
      }),
    nodesNotIn.length > 0 &&
      makeSection({
        data: nodesNotIn,
        key: 'not in',
        keyOf: node => node.teamID,
        renderItem: ({index, item}) => (
          <NodeNotInRow firstItem={index === 0} node={item} username={username} />
        ),
        showSpinner: loading,
        title: `${who} not in:`,
      }),
    loading && nodesIn.length + nodesNotIn.length === 0 && makeLoadingRow({reload}),
  ]
  return (
    <Page>
      {problems.length > 0 && (
        <Banner color="red">
          <BannerParagraph
            bannerColor="red"
            content={[
              'The following teams could not be loaded. ',
              {onClick: reload, text: 'Click to reload.'},
            ]}
          />
          {problems.map(problem => (
            <BannerParagraph key={problem} bannerColor="red" content={`• ${problem}`} />
          ))}
        </Banner>
      )}
      <Sections header={<TeamMemberHeader teamID={teamID} username={username} />} sections={sections} />
    </Page>
  )
}
TeamMember.navigationOptions = pageOptions
