import {useState} from 'react'
import {
  Box2,
  Button,
  ButtonBar,
  ConfirmModal,
  HeaderHocHeader,
  MobilePopup,
  Modal,
  Text,
  useModalHeaderTitleAndCancel,
} from '@/common-adapters'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const press = () => {}

const actions = [
  {icon: 'iconfont-search', label: 'Search', onPress: press},
  {icon: 'iconfont-add', label: 'Add', onPress: press},
  {label: 'Share', onPress: press},
  {label: 'Delete', onPress: press},
] as const

const Samples = () => {
  const styles = useStyles()
  const header = useModalHeaderTitleAndCancel('A title that is too long for the room it has', press)
  return (
    <>
      <Sample title="Headers of screens that draw their own">
        <HeaderHocHeader badgeNumber={3} title="Devices" onBack={press} />
        <HeaderHocHeader title="A title that is too long for the room it has" onCancel={press} />
        <HeaderHocHeader rightActions={actions} title="Files" onBack={press} />
      </Sample>
      <Sample title="A modal screen">
        <Box2 direction="vertical" style={styles.screen}>
          <Modal
            footer={{
              content: (
                <ButtonBar>
                  <Button fullWidth label="Save" />
                </ButtonBar>
              ),
            }}
            header={{...header, subTitle: 'acme.design', subTitleAbove: true}}
          >
            <Text style={styles.text} type="Body">
              The part between header and footer scrolls.
            </Text>
          </Modal>
        </Box2>
      </Sample>
      <Sample title="Before something that can't be taken back">
        <Box2 direction="vertical" style={styles.tallScreen}>
          <ConfirmSample />
        </Box2>
      </Sample>
      <Sample title="A card over the window">
        <CardSample />
      </Sample>
    </>
  )
}

/** The first try fails. */
const ConfirmSample = () => {
  const [tries, setTries] = useState(0)
  const [waiting, setWaiting] = useState(false)
  return (
    <ConfirmModal
      confirmText="Remove from channel"
      description="She will no longer be able to read it."
      error={tries > 0 && !waiting ? 'You are offline.' : undefined}
      icon="iconfont-user-block"
      prompt="Remove carol from #random?"
      waiting={waiting}
      onCancel={press}
      onConfirm={() => {
        setWaiting(true)
        setTimeout(() => {
          setTries(tries + 1)
          setWaiting(false)
        }, 800)
      }}
    />
  )
}

const CardSample = () => {
  const styles = useStyles()
  const [visible, setVisible] = useState(false)
  return (
    <>
      <Text type="BodyPrimaryLink" onClick={() => setVisible(true)}>
        Open a card
      </Text>
      {visible && (
        <MobilePopup onBack={() => setVisible(false)}>
          <Box2 direction="vertical" gap="small" style={styles.text}>
            <Text type="Header">A card</Text>
            <Text type="Body">Only what is on it closes it.</Text>
            <Button label="Got it" onClick={() => setVisible(false)} />
          </Box2>
        </MobilePopup>
      )}
    </>
  )
}

const useStyles = styleSheetCreate(colors => {
  const screen = {borderColor: colors.black_10, borderRadius, borderWidth: 1, overflow: 'hidden'} as const
  return {
    screen: {...screen, height: 240},
    tallScreen: {...screen, height: 480},
    text: {padding: globalMargins.small},
  }
})

export default {Samples, title: 'Modals'} satisfies Section
