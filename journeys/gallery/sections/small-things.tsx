/*
 * Shows small shared components, some fixed and some that react to a press. Where a component
 * leaves its state to its parent, a little wrapper holds that state and hands it back as props, so
 * that the sample can be operated. The default export gives the gallery the list and its title.
 */
import {useState} from 'react'
import {
  Box2,
  Placeholder,
  PopupHeaderText,
  RadioButton,
  RichButton,
  SectionDivider,
  SimpleToast,
  Tabs,
  Text,
  useTimeout,
} from '@/common-adapters'
import {useColors} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

/**
 * The const assertion keeps the titles as literal types. The state in TabsSample is typed from
 * them, so renaming members here without changing its initial value fails to compile.
 */
const tabs = [{title: 'members'}, {badgeNumber: 3, title: 'attachments'}, {title: 'settings'}] as const

/**
 * The wrappers used here are constants declared further down. That works because this function
 * runs at render, after the whole module has been evaluated.
 */
const Samples = () => {
  const colors = useColors()
  return (
    <>
      <Sample title="Tabs">
        <TabsSample />
      </Sample>
      <Sample title="One of several">
        <RadioSample />
      </Sample>
      <Sample title="Choices with a picture">
        <RichButton
          description="For people you know."
          icon="icon-teams-size-small-64"
          title="A small team"
          onClick={() => {}}
        />
      </Sample>
      <Sample title="Headers of sections and popups">
        <DividerSample />
        <SectionDivider showSpinner label="Messages" />
        <PopupHeaderText backgroundColor={colors.blue} color={colors.whiteOrWhite}>
          This device was revoked.
        </PopupHeaderText>
      </Sample>
      <Sample title="A line that loads">
        <Placeholder />
        <Placeholder width={120} />
      </Sample>
      <Sample title="A short notice">
        <SavedSample />
      </Sample>
    </>
  )
}

const TabsSample = () => {
  const [selected, setSelected] = useState<(typeof tabs)[number]['title']>('members')
  return <Tabs selectedTab={selected} tabs={tabs} onSelect={setSelected} />
}

const RadioSample = () => {
  // The label is key, caption and value at once, so comparing it with the state turns on one
  // button at a time.
  const [selected, setSelected] = useState('Everyone')
  return (
    <Box2 direction="vertical" gap="tiny">
      {['Everyone', 'People I follow', 'Nobody'].map(label => (
        <RadioButton
          key={label}
          disabled={label === 'Nobody'}
          label={label}
          selected={selected === label}
          onSelect={() => setSelected(label)}
        />
      ))}
    </Box2>
  )
}

const DividerSample = () => {
  const [collapsed, setCollapsed] = useState(false)
  return (
    <SectionDivider collapsed={collapsed} label="People" onToggleCollapsed={() => setCollapsed(!collapsed)} />
  )
}

const SavedSample = () => {
  const [visible, setVisible] = useState(false)
  // The press shows the notice first and then starts the wait; 1500 milliseconds later the
  // callback hides it again.
  const hideLater = useTimeout(() => setVisible(false), 1500)
  return (
    <>
      <Text
        type="BodyPrimaryLink"
        onClick={() => {
          setVisible(true)
          hideLater()
        }}
      >
        Save
      </Text>
      <SimpleToast iconType="iconfont-check" text="Saved" visible={visible} />
    </>
  )
}

export default {Samples, title: 'Small things'} satisfies Section
