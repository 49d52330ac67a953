import {useRef, useState} from 'react'
import {Box2, Icon, LabeledInput, NewInput, PlainInput, SearchFilter, Text} from '@/common-adapters'
import {PhoneInput} from '@/common-adapters/inputs/phone-input'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const Samples = () => (
  <>
    <Sample title="Bare fields: one line, several, a password, one that only takes taps">
      <PlainSamples />
    </Sample>
    <Sample title="With a label">
      <LabeledInput hoverPlaceholder="Who belongs to it?" placeholder="Team name" />
      <LabeledInput error placeholder="Email address" value="alice@" />
      <LabeledInput disabled placeholder="Username" value="alice" />
      <LabeledInput
        multiline
        hoverPlaceholder="What is this channel about?"
        placeholder="Description"
        rowsMax={4}
      />
    </Sample>
    <Sample title="With an icon, a prefix, something behind">
      <NewInput icon="iconfont-search" placeholder="Search" />
      <NewInput
        decoration={<Icon sizeType="Small" type="iconfont-remove" />}
        placeholder="channelname"
        prefix="#"
      />
      <NewInput error placeholder="Wrong" />
    </Sample>
    <Sample title="A phone number">
      <PhoneSample />
    </Sample>
    <Sample title="Search boxes">
      <SearchFilter icon="iconfont-search" placeholderText="Search" />
      <SearchFilter mobileCancelButton placeholderCentered icon="iconfont-search" placeholderText="Filter" />
      <SearchFilter waiting icon="iconfont-search" placeholderText="Search chats" value="acme" />
      <SearchFilter dummyInput icon="iconfont-search" placeholderText="Search your chats" />
    </Sample>
  </>
)

const PlainSamples = () => {
  const styles = useStyles()
  const [taps, setTaps] = useState(0)
  const [told, setTold] = useState('')
  const [pasted, setPasted] = useState('')
  const message = useRef<PlainInput>(null)
  return (
    <>
      <Box2 direction="vertical" style={styles.frame}>
        <PlainInput placeholder="One line" />
      </Box2>
      <Box2 direction="horizontal" gap="tiny" style={styles.frame}>
        <PlainInput
          ref={message}
          allowImagePaste
          multiline
          placeholder="Two lines to five"
          rowsMax={5}
          onChangeText={setTold}
          onPasteImage={(error, files) => setPasted(error ? String(error) : files.map(({uri}) => uri).join())}
        />
        <Text
          type="BodyPrimaryLink"
          onClick={() =>
            message.current?.transformText(({selection: {end, start}, text}) => {
              const next = `${text.slice(0, start)}(…)${text.slice(end)}`
              return {selection: {end: start + 2, start: start + 1}, text: next}
            }, true)
          }
        >
          Insert
        </Text>
        <Text type="BodyPrimaryLink" onClick={() => message.current?.clear()}>
          Clear
        </Text>
      </Box2>
      <Text type="BodySmall">{`${told.length} letters told${pasted && `, pasted ${pasted}`}`}</Text>
      <Box2 direction="vertical" style={styles.frame}>
        <PlainInput placeholder="Password" type="password" />
      </Box2>
      <Box2 direction="vertical" style={styles.frame}>
        <PlainInput dummyInput placeholder={`Tapped ${taps} times`} onFocus={() => setTaps(taps + 1)} />
      </Box2>
    </>
  )
}

const PhoneSample = () => {
  const [told, setTold] = useState('nothing')
  return (
    <>
      <PhoneInput
        defaultCountry="US"
        onChangeNumber={(e164, valid) =>
          setTold(`${e164 || 'no number'}, ${valid ? 'possible' : 'impossible'}`)
        }
      />
      <Text type="BodySmall">{`Told: ${told}`}</Text>
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  frame: {borderColor: colors.black_10, borderRadius, borderWidth: 1, padding: globalMargins.tiny},
}))

export default {Samples, title: 'Inputs'} satisfies Section
