import {useState} from 'react'
import {
  Box2,
  Checkbox,
  CheckCircle,
  ChoiceList,
  Divider,
  Dropdown,
  DropdownButton,
  Icon,
  InfoNote,
  InlineDropdown,
  Switch,
  Text,
} from '@/common-adapters'
import {Sample} from '../sample'
import type {Section} from '../sections'

const press = () => {}

const Samples = () => (
  <>
    <Sample title="Switches">
      <Switches />
    </Sample>
    <Sample title="Check circles">
      <Circles />
    </Sample>
    <Sample title="Dropdowns">
      <TeamPicker />
      <Dropdown disabled items={[]} selected={<Text type="Body">Disabled</Text>} />
      <DropdownButton loading toggleOpen={press} />
      <Box2 direction="horizontal" gap="tiny">
        <Text type="BodySmall">They can join as</Text>
        <InlineDropdown label="writers" textWrapperType="BodySmallSemibold" />
      </Box2>
    </Sample>
    <Sample title="Choices">
      <ChoiceList
        options={[
          {
            description: 'Host a text file on your site.',
            icon: 'icon-file-txt-48',
            onClick: press,
            title: 'Host a TXT file',
          },
          {
            description: 'Place a Zarnith proof in your DNS records.',
            icon: 'icon-dns-48',
            onClick: press,
            title: 'Set a DNS',
          },
        ]}
      />
    </Sample>
    <Sample title="A divider and a note">
      <Divider />
      <InfoNote>
        <Text center type="BodySmall">
          Names of accounts are seen by you alone.
        </Text>
      </InfoNote>
    </Sample>
  </>
)

const Switches = () => {
  const [on, setOn] = useState(true)
  const toggle = () => setOn(!on)
  return (
    <>
      <Checkbox checked={on} label="Allow animated emoji" onCheck={setOn} />
      <Checkbox
        checked={!on}
        label="Allow Zarnith to send crash reports, and whatever else goes wrong on this phone"
        labelSubtitle="They hold no names and no messages."
        onCheck={value => setOn(!value)}
      />
      <Checkbox checked disabled label="Disabled" />
      <Switch allowLabelClick align="right" color="green" label="At the right" on={on} onClick={toggle} />
      <Switch gapInBetween color="red" label="At both ends" on={on} onClick={toggle} />
    </>
  )
}

const Circles = () => {
  const [checked, setChecked] = useState(true)
  return (
    <Box2 direction="horizontal" gap="medium">
      <CheckCircle checked={checked} hint="First" onCheck={setChecked} />
      <CheckCircle checked={!checked} hint="Second" onCheck={value => setChecked(!value)} />
      <CheckCircle checked disabled hint="Third" onCheck={press} />
      <CheckCircle checked fontSize={32} hint="Large" />
    </Box2>
  )
}

const teams = ['acme', 'acme.design', 'cycling', 'zarnith.friends']

const TeamPicker = () => {
  const [team, setTeam] = useState<string>()
  return (
    <Dropdown
      items={teams.map(name => (
        <Box2 key={name} direction="horizontal" gap="tiny">
          <Icon type="iconfont-people" />
          <Text type="BodySemibold">{name}</Text>
        </Box2>
      ))}
      selected={<Text type="BodySemibold">{team ?? 'Pick a team'}</Text>}
      onChangedIdx={index => setTeam(teams[index])}
    />
  )
}

export default {Samples, title: 'Controls'} satisfies Section
