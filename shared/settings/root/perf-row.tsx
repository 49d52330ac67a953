import {useState} from 'react'
import {Box2, Button, PlainInput} from '@/common-adapters'
import {logPerfLogPointRpcPromise} from '@/constants/protocol/zarnith1'
import {globalMargins, globalStyles} from '@/styles'
import {neverThrowPromiseFunc} from '@/util/promises'

/** Lets a developer mark a moment in the service's performance log. */
export const PerfRow = () => {
  const [text, setText] = useState<string>()
  const send = () => {
    neverThrowPromiseFunc(() => logPerfLogPointRpcPromise({msg: text === undefined ? '' : `GUI: ${text}`}))
    setText('')
  }
  return (
    <Box2 direction="horizontal" gap="tiny" style={row}>
      <Button small label="PerfLog" onClick={send} />
      <PlainInput
        placeholder="Add to perf log"
        style={globalStyles.flexOne}
        value={text ?? ''}
        onChangeText={setText}
      />
    </Box2>
  )
}

const row = {height: 44, paddingHorizontal: globalMargins.small}
