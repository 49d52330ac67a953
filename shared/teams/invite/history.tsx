import {useState} from 'react'
import {Button, HeaderLink, Tabs, Text} from '@/common-adapters'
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
  const links = (isValid: boolean) => team.details?.inviteLinks.filter(link => link.isValid === isValid) ?? []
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
      {links(showsValid).map(link => (
        <InviteItem key={link.id} showDetails inviteLink={link} teamID={teamID} />
      ))}
      {team.details && links(showsValid).length === 0 && (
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
