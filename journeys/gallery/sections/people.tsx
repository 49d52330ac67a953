import {useState} from 'react'
import {
  Box2,
  Button,
  ConnectedNameWithIcon,
  ConnectedUsernames,
  NameWithIcon,
  PlatformIcon,
  ProofBrokenBanner,
  TeamInfo,
  WaveButton,
} from '@/common-adapters'
import {Sample} from '../sample'
import type {Section} from '../sections'

const three = ['alice', 'bob', 'dave']

const Teams = () => {
  const [shown, setShown] = useState<'closed' | 'open'>()
  return (
    <Box2 direction="horizontal" gap="tiny">
      <Button small label="Open team" onClick={() => setShown('open')} />
      <Button small label="Closed team" onClick={() => setShown('closed')} />
      <TeamInfo
        isOpen
        description="The city after dark, on foot."
        membersCount={3}
        name="nightwalkers"
        publicAdmins={['mateo', 'carol']}
        visible={shown === 'open'}
        onHidden={() => setShown(undefined)}
      />
      <TeamInfo
        description=""
        isOpen={false}
        membersCount={0}
        name="harbourwriters"
        publicAdmins={[]}
        visible={shown === 'closed'}
        onHidden={() => setShown(undefined)}
      />
    </Box2>
  )
}

const Samples = () => (
  <>
    <Sample title="Names: press for the profile, hold for the card">
      <ConnectedUsernames showAnd type="BodyBold" usernames={three} onUsernameClicked="profile" />
      <ConnectedUsernames
        inlineGrammar
        showAnd
        skipSelf
        prefix="With "
        suffix="and others"
        type="BodySmallSemibold"
        usernames={three}
      />
      <ConnectedUsernames
        inline
        colorFollowing={false}
        type="BodySemibold"
        usernames={['[carol@example.org]@email', '14155550100@phone', ...three, 'a-very-long-name']}
      />
    </Sample>
    <Sample title="Above a name">
      <Box2 direction="horizontal" gap="medium" style={{flexWrap: 'wrap'}}>
        <ConnectedNameWithIcon metaOne="Backend" size="small" username="bob" onClick="profile" />
        <ConnectedNameWithIcon
          metaOne="Team"
          metaTwo="17 members"
          teamname="lantern"
          title="lantern"
          onClick="profile"
        />
        <NameWithIcon icon="icon-phone-64" metaOne="Added today" title="pocket phone" />
      </Box2>
    </Sample>
    <Sample title="Beside a name">
      <NameWithIcon horizontal metaOne="Carol Nyström" metaTwo="Uppsala" username="carol" />
      <NameWithIcon horizontal botAlias="Poll Bot" metaOne="by quinn" size="big" username="pollbot" />
    </Sample>
    <Sample title="Teams to join">
      <Teams />
    </Sample>
    <Sample title="Waves">
      <Box2 direction="horizontal" gap="tiny" style={{flexWrap: 'wrap'}}>
        <WaveButton small username="bob" />
        <WaveButton small toMany username="dave" />
        <WaveButton disabled small username="carol" />
      </Box2>
    </Sample>
    <Sample title="Proofs">
      <Box2 direction="horizontal" gap="medium">
        <PlatformIcon overlay="icon-proof-success" platform="github" />
        <PlatformIcon overlay="icon-proof-pending" platform="pgp" />
        <PlatformIcon overlay="icon-proof-unfinished" platform="dns" />
      </Box2>
      <ProofBrokenBanner users={['bob']} />
      <ProofBrokenBanner users={three} />
    </Sample>
  </>
)

export default {Samples, title: 'People'} satisfies Section
