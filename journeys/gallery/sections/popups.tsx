import {useState} from 'react'
import {Box2, Icon, Overlay, Text, Toast, usePopup2, useTimeout, WithTooltip} from '@/common-adapters'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const Samples = () => (
  <>
    <Sample title="A sheet: leave it with a tap beside it, back or Escape">
      <SheetSample />
    </Sample>
    <Sample title="A notice for a moment">
      <ToastSample />
    </Sample>
    <Sample title="A press explains the control">
      <TooltipSamples />
    </Sample>
  </>
)

const SheetSample = () => {
  const styles = useStyles()
  const {popup, toggleShowingPopup} = usePopup2(({hide}) => (
    <Overlay onHidden={hide}>
      <Box2 direction="vertical" gap="small" style={styles.sheet}>
        <Text type="Header">A sheet</Text>
        <Text type="Body">It lies over everything else.</Text>
      </Box2>
    </Overlay>
  ))
  return (
    <>
      <Text type="BodyPrimaryLink" onClick={toggleShowingPopup}>
        Open a sheet
      </Text>
      {popup}
    </>
  )
}

const ToastSample = () => {
  const colors = useColors()
  const [visible, setVisible] = useState(false)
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
        Show a toast
      </Text>
      <Toast visible={visible}>
        <Icon color={colors.white} sizeType="Big" type="iconfont-clipboard" />
        <Text center style={{color: colors.white}} type="BodySmallSemibold">
          Copied to clipboard
        </Text>
      </Toast>
    </>
  )
}

const TooltipSamples = () => (
  <Box2 direction="horizontal" style={{justifyContent: 'space-between'}}>
    <WithTooltip showOnPressMobile tooltip="At the left edge of the window">
      <Text type="BodySemibold">Left</Text>
    </WithTooltip>
    <WithTooltip showOnPressMobile position="bottom center" tooltip="Below">
      <Text type="BodySemibold">Middle</Text>
    </WithTooltip>
    <WithTooltip
      multiline
      showOnPressMobile
      tooltip="So long that one line can't hold it, which is why it has leave to take two of them"
    >
      <Text type="BodySemibold">Right</Text>
    </WithTooltip>
  </Box2>
)

const useStyles = styleSheetCreate(() => ({
  sheet: {padding: globalMargins.medium},
}))

export default {Samples, title: 'Popups'} satisfies Section
