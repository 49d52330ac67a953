import {useState} from 'react'
import {BackButton, Box2, Button, ButtonBar, ClickableBox, Text, WaitingButton} from '@/common-adapters'
import {ChatButton} from '@/common-adapters/buttons/chat-button'
import {FollowButton} from '@/common-adapters/buttons/follow-button'
import {borderRadius, globalMargins, styleSheetCreate, useColors} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const types = ['Default', 'Success', 'Danger', 'Wallet', 'Dim'] as const
const modes = ['Primary', 'Secondary'] as const
const surfaces = ['blue', 'red', 'green', 'purple', 'black', 'yellow'] as const

const press = () => {}

const Samples = () => {
  const colors = useColors()
  const styles = useStyles()
  return (
    <>
      <Sample title="Types in both modes">
        {types.map(type => (
          <Box2 key={type} direction="horizontal" gap="tiny">
            {modes.map(mode => (
              <Button key={mode} label={type} mode={mode} type={type} onClick={press} />
            ))}
          </Box2>
        ))}
      </Sample>
      <Sample title="On a coloured surface">
        {surfaces.map(surface => (
          <Box2
            key={surface}
            direction="horizontal"
            gap="tiny"
            style={[styles.surface, {backgroundColor: colors[surface]}]}
          >
            {modes.map(mode => (
              <Button key={mode} backgroundColor={surface} label={surface} mode={mode} onClick={press} />
            ))}
          </Box2>
        ))}
      </Sample>
      <Sample title="Waiting and disabled">
        {modes.map(mode => (
          <Box2 key={mode} direction="horizontal" gap="tiny">
            <Button waiting label="Waiting" mode={mode} />
            <Button disabled label="Disabled" mode={mode} tooltip="Because it is a sample" />
            <Button small waiting label="Small" mode={mode} />
          </Box2>
        ))}
      </Sample>
      <Sample title="Sizes and contents">
        <Box2 direction="horizontal" gap="tiny">
          <Button small label="Small" onClick={press} />
          <Button narrow label="Narrow" onClick={press} />
          <Button icon="iconfont-add" onClick={press} />
          <Button small icon="iconfont-ellipsis" mode="Secondary" onClick={press} />
        </Box2>
        <Box2 direction="horizontal" gap="tiny">
          <Button icon="iconfont-camera" label="Icon" onClick={press} />
          <Button badgeNumber={3} label="Badge" mode="Secondary" onClick={press} />
        </Box2>
        <Button fullWidth label="Full width" subLabel="And a second line" onClick={press} />
      </Sample>
      <Sample title="People">
        <Box2 direction="horizontal" gap="tiny" style={styles.wrap}>
          <FollowButton small following={false} />
          <FollowButton followsYou small following={false} />
          <FollowButton following small />
          <ChatButton small username="bob" />
        </Box2>
      </Sample>
      <Sample title="Without a waiting key, and back">
        <Box2 direction="horizontal" gap="small">
          <WaitingButton label="Press me" />
          <BackButton badgeNumber={2} onClick={press} />
        </Box2>
      </Sample>
      <Sample title="Bars">
        <ButtonBar style={styles.bar}>
          <Button label="Cancel" mode="Secondary" type="Dim" onClick={press} />
          <Button label="Save" onClick={press} />
        </ButtonBar>
        <ButtonBar fullWidth direction="column" style={styles.bar}>
          <Button label="Create an account" onClick={press} />
          <Button label="Log in" mode="Secondary" onClick={press} />
        </ButtonBar>
      </Sample>
      <Sample title="A press on a disabled button reaches the row">
        <Row />
      </Sample>
    </>
  )
}

const Row = () => {
  const styles = useStyles()
  const [pressed, setPressed] = useState('nothing')
  return (
    <ClickableBox style={styles.row} onClick={() => setPressed('row')}>
      <Text type="Body">{`Pressed: ${pressed}`}</Text>
      <Box2 direction="horizontal" gap="tiny">
        <Button small label="On" onClick={() => setPressed('button')} />
        <Button disabled small label="Off" onClick={() => setPressed('disabled button')} />
      </Box2>
    </ClickableBox>
  )
}

const useStyles = styleSheetCreate(colors => ({
  bar: {backgroundColor: colors.blueGrey},
  row: {
    alignItems: 'center',
    backgroundColor: colors.blueGrey,
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: globalMargins.tiny,
  },
  surface: {borderRadius, padding: globalMargins.tiny},
  wrap: {flexWrap: 'wrap'},
}))

export default {Samples, title: 'Buttons'} satisfies Section
