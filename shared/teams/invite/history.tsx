/*
 * Shows a team's invite links in two tabs, valid and expired, with a way to generate another. Both
 * tabs filter the same loaded details, so a link changes tabs as soon as its validity changes
 * there. Until the details arrive a loading row is shown, and the empty notice waits for them.
 */
import {useState} from 'react'
import {Box2, Button, HeaderLink, Tabs, Text, useTapPause} from '@/common-adapters'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useNavigate} from '@/util/use-navigate'
import {LoadingRow} from '../common/loading-row'
import {Step} from '../common/step'
import {useTeamDetails} from '../use-team-details'
import {InviteItem} from './invite-item'

export const InviteHistory = ({route}: ScreenProps<'teamInviteHistory'>) => {
  const {teamID} = route.params
  const {close, open} = useNavigate()
  const team = useTeamDetails(teamID)
  const [showsValid, setShowsValid] = useState(true)
  // Gives an empty list before the details are loaded, so the counts start at 0.
  const links = (isValid: boolean) => team.details?.inviteLinks.filter(link => link.isValid === isValid) ?? []
  const shown = links(showsValid)
  // The joined IDs, such as "a,b", change whenever a link enters, leaves or moves within the
  // visible list.
  const pause = useTapPause(shown.map(({id}) => id).join())
  // The title doubles as the tab's identity: the selection handler compares against this very
  // string, count included.
  const valid = `Valid (${links(true).length})`
  const expired = `Expired (${links(false).length})`
  const generate = () => open({props: {teamID}, selected: 'teamInviteLinksGenerate'})
  return (
    <Step
      banners={
        <Tabs
          selectedTab={showsValid ? valid : expired}
          tabs={[{title: valid}, {title: expired}]}
          onSelect={tab => setShowsValid(tab === valid)}
        />
      }
      button={{label: 'Generate link', mode: 'Secondary', onClick: generate}}
      left={<HeaderLink label="Close" onClick={close} />}
      teamID={teamID}
      title="Invite links"
    >
      {!team.details && <LoadingRow {...team} />}
      {shown.length > 0 && (
        <Box2 direction="vertical" gap="xsmall" style={pause}>
          {shown.map(link => (
            <InviteItem key={link.id} showDetails inviteLink={link} teamID={teamID} />
          ))}
        </Box2>
      )}
      {team.details && shown.length === 0 && (
        <>
          <Text center type="BodySmall">
            None yet.
          </Text>
          <Button label="Generate invite link" mode="Secondary" onClick={generate} />
        </>
      )}
    </Step>
  )
}
