import type {ReactNode} from 'react'
import {Box2, Divider, ProgressBar, ScrollView, Text} from '@/common-adapters'
import {getStyle} from '@/common-adapters/text/text-types'
import {makesMessage} from '@/constants/crypto/operations'
import {humanizeBytes} from '@/constants/fs/sizes'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {type OperationProps, useIsRunning, useOperation} from '../use-operation'
import {OutputActionsBar} from './actions-bar'
import {EncryptOutputBanner, OutdatedBanner, SignOutputBanner, VerifyOutputBanner} from './banners'
import {SignedSender} from './signed-sender'

const OutputProgress = ({operation}: OperationProps) => {
  const {bytesComplete, bytesTotal, inProgress} = useOperation(operation)
  return (
    <Box2 centerChildren direction="vertical" gap="tiny" style={globalStyles.flexOne}>
      {inProgress && (
        <>
          <ProgressBar ratio={bytesComplete && bytesComplete / bytesTotal} style={{width: 200}} />
          <Text type="Body">{`${humanizeBytes(bytesComplete, 1)} / ${humanizeBytes(bytesTotal, 1)}`}</Text>
        </>
      )}
    </Box2>
  )
}

/** A plain text up to this length is set large. */
const shortText = 120

const OutputScreen = ({banner, operation}: OperationProps & {banner?: ReactNode}) => {
  const styles = useStyles()
  const {output, outputStatus, outputValid} = useOperation(operation)
  const isUsable = !useIsRunning(operation) && outputValid
  const text = output.stringValue()
  const isCipher = makesMessage(operation)
  if (outputStatus !== 'success') return <OutputProgress operation={operation} />
  return (
    <>
      {!outputValid && <OutdatedBanner />}
      {banner}
      {isCipher && <Divider />}
      <SignedSender operation={operation} />
      <Divider />
      <ScrollView contentContainerStyle={styles.page} style={globalStyles.flexOne}>
        <Text
          selectable={isUsable}
          style={[styles.text, !isCipher && text.length <= shortText && styles.large]}
          type={isCipher ? 'Terminal' : 'Body'}
        >
          {text}
        </Text>
      </ScrollView>
      <OutputActionsBar disabled={!isUsable} operation={operation} />
    </>
  )
}

export const EncryptOutput = () => <OutputScreen banner={<EncryptOutputBanner />} operation="encrypt" />
export const DecryptOutput = () => <OutputScreen operation="decrypt" />
export const SignOutput = () => <OutputScreen banner={<SignOutputBanner />} operation="sign" />
export const VerifyOutput = () => <OutputScreen banner={<VerifyOutputBanner />} operation="verify" />

const useStyles = styleSheetCreate(colors => {
  const {fontSize, lineHeight} = getStyle('HeaderBig', colors)
  return {large: {fontSize, lineHeight}, page: {padding: globalMargins.small}, text: {color: colors.black}}
})
