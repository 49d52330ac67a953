import {useRef, useState} from 'react'
import {
  Avatar,
  Box,
  Box2,
  Button,
  EvenList,
  type EvenListRef,
  Icon,
  List,
  ListItem2,
  Text,
  TimelineMarker,
} from '@/common-adapters'
import {globalMargins, hairlineWidth, styleSheetCreate} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const people = ['alice', 'bob', 'carol', 'dave', 'erin', 'frank', 'grace', 'heidi', 'ivan', 'judy']
const sections = ['Friends', 'Work', 'Chess club', 'Neighbours', 'Everybody else'].map((title, index) => ({
  data: Array.from({length: 40}, (_, row) => people[(row * 3 + index) % people.length] ?? ''),
  key: title,
}))

const Samples = () => (
  <>
    <Sample title="Rows of two sizes">
      <RowSamples />
    </Sample>
    <Sample title="Steps of a timeline">
      <Timeline />
    </Sample>
    <Sample title="Ten thousand rows">
      <LongList />
    </Sample>
    <Sample title="In sections">
      <Sectioned />
    </Sample>
  </>
)

const RowSamples = () => {
  const [chosen, setChosen] = useState(false)
  return (
    <Box>
      <ListItem2
        firstItem
        action={<Button small label="Chat" />}
        body={<Person name="bob" text="Body, icon and action" />}
        icon={<Avatar size={48} username="bob" />}
        type="Large"
      />
      <ListItem2
        body={<Person name="carol" text="Press the row" />}
        firstItem={false}
        icon={<Avatar size={48} username="carol" />}
        statusIcon={chosen && <Icon type="iconfont-check" />}
        type="Large"
        onClick={() => setChosen(!chosen)}
      />
      <ListItem2
        body={<Text type="BodySemibold">#general</Text>}
        firstItem={false}
        icon={<Icon type="iconfont-hash" />}
        type="Small"
      />
      <ListItem2 fullDivider body={<Text type="Body">Only a body</Text>} firstItem={false} type="Small" />
    </Box>
  )
}

const Person = ({name, text}: {name: string; text: string}) => (
  <>
    <Text type="BodySemibold">{name}</Text>
    <Text lineClamp={1} type="BodySmall">
      {text}
    </Text>
  </>
)

const steps = ['Draw the harbour', 'Add the boats', 'Let it rain']

const Timeline = () => (
  <Box>
    {steps.map((step, idx) => (
      <Box2 key={step} alignItems="stretch" direction="horizontal">
        <TimelineMarker idx={idx} max={steps.length - 1} type={idx === 0 ? 'closed' : undefined} />
        <Text type="BodySmall">{step}</Text>
      </Box2>
    ))}
  </Box>
)

const manyPeople = Array.from({length: 10_000}, (_, index) => ({
  key: `${index}`,
  name: people[index % people.length] ?? '',
}))

const LongList = () => {
  const styles = useStyles()
  return (
    <Box style={styles.frame}>
      <List
        items={manyPeople}
        renderItem={({index, item: {name}}) => (
          <ListItem2
            body={<Person name={name} text={`Row ${index + 1}`} />}
            firstItem={index === 0}
            icon={<Avatar size={48} username={name} />}
            type="Large"
          />
        )}
      />
    </Box>
  )
}

const Sectioned = () => {
  const styles = useStyles()
  const list = useRef<EvenListRef>(null)
  const [top, setTop] = useState(0)
  return (
    <>
      <Box2 direction="horizontal" gap="small" style={styles.titles}>
        {sections.map(({key}, sectionIndex) => (
          <Text
            key={key}
            type={sectionIndex === top ? 'BodySmallSemiboldPrimaryLink' : 'BodySmallSemibold'}
            onClick={() => list.current?.scrollToSection(sectionIndex)}
          >
            {key}
          </Text>
        ))}
      </Box2>
      <Box style={styles.frame}>
        <EvenList
          ref={list}
          header={
            <Text style={styles.intro} type="BodySmall">
              Everybody you know
            </Text>
          }
          initialRows={7}
          renderItem={({item}) => (
            <Box2 direction="horizontal" gap="tiny" style={styles.row}>
              <Avatar size={32} username={item} />
              <Text type="BodySemibold">{item}</Text>
            </Box2>
          )}
          rowHeight={48}
          sections={sections.map(({data, key}) => ({
            items: data,
            key,
            title: (
              <Box2 direction="horizontal" style={styles.header}>
                <Text type="BodySmallSemibold">{key}</Text>
              </Box2>
            ),
          }))}
          titleHeight={32}
          onSectionChange={setTop}
        />
      </Box>
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  frame: {borderColor: colors.black_10, borderRadius: 6, borderWidth: hairlineWidth, height: 420},
  header: {backgroundColor: colors.blueGrey, height: 32, paddingHorizontal: globalMargins.tiny},
  intro: {padding: globalMargins.small},
  row: {height: 48, paddingHorizontal: globalMargins.tiny},
  titles: {flexWrap: 'wrap'},
}))

export default {Samples, title: 'Lists'} satisfies Section
