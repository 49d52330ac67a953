import {useState} from 'react'
import {Box2, FloatingMenu, FloatingPicker, Text, usePopup2} from '@/common-adapters'
import {globalMargins} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const Samples = () => (
  <>
    <Sample title="All that a row can be">
      <MenuSample />
    </Sample>
    <Sample title="One of many values">
      <PickerSample />
    </Sample>
  </>
)

const MenuSample = () => {
  const [chosen, setChosen] = useState('nothing')
  const choose = (title: string) => ({onClick: () => setChosen(title), title})
  const {popup, toggleShowingPopup} = usePopup2(({hide}) => (
    <FloatingMenu
      closeOnSelect
      visible
      header={
        <Box2 direction="vertical" alignItems="center" style={{padding: globalMargins.small}}>
          <Text type="BodySmallSemibold">Above the rows</Text>
        </Box2>
      }
      items={[
        'Divider',
        {...choose('Edit'), icon: 'iconfont-edit'},
        {...choose('Pinned'), isSelected: true},
        {...choose('Forward'), dot: 'blue', icon: 'iconfont-forward', subTitle: 'To another conversation'},
        {...choose('Downloading'), icon: 'iconfont-download', inProgress: true},
        {...choose('Not now'), disabled: true, icon: 'iconfont-clock'},
        {...choose('Joining'), progressIndicator: true},
        'Divider',
        {...choose('Delete'), danger: true, icon: 'iconfont-trash'},
        'Divider',
      ]}
      onHidden={hide}
    />
  ))
  return (
    <>
      <Text type="BodyPrimaryLink" onClick={toggleShowingPopup}>
        Open a menu
      </Text>
      <Text type="BodySmall">{`Chosen: ${chosen}`}</Text>
      {popup}
    </>
  )
}

const hours = Array.from({length: 24}, (_, index) => ({label: `${index + 1} hours`, value: index + 1}))

const PickerSample = () => {
  const [visible, setVisible] = useState(false)
  const [done, setDone] = useState(12)
  const [picked, setPicked] = useState(done)
  const hide = () => setVisible(false)
  return (
    <>
      <Text
        type="BodyPrimaryLink"
        onClick={() => {
          setPicked(done)
          setVisible(true)
        }}
      >
        {`After ${done} hours`}
      </Text>
      <FloatingPicker
        items={hours}
        prompt={
          <Text center type="BodySmallSemibold">
            Explode messages after:
          </Text>
        }
        selectedValue={picked}
        visible={visible}
        onCancel={hide}
        onDone={() => {
          setDone(picked)
          hide()
        }}
        onHidden={hide}
        onSelect={setPicked}
      />
    </>
  )
}

export default {Samples, title: 'Menus'} satisfies Section
