import {useState} from 'react'
import {Box, ErrorBoundary, Text} from '@/common-adapters'
import {borderRadius, hairlineWidth, styleSheetCreate} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const Row = ({text}: {text?: string}) => {
  if (!text) throw new Error('A row without a text')
  return <Text type="Body">{text}</Text>
}

const Samples = () => {
  const styles = useStyles()
  const [text, setText] = useState('')
  return (
    <Sample title="A row that can't be drawn">
      <Box style={styles.frame}>
        <ErrorBoundary closeOnClick={() => setText('Now it can.')}>
          <Row text={text} />
        </ErrorBoundary>
      </Box>
    </Sample>
  )
}

const useStyles = styleSheetCreate(colors => ({
  frame: {borderColor: colors.black_10, borderRadius, borderWidth: hairlineWidth, height: 560},
}))

export default {Samples, title: 'Errors'} satisfies Section
