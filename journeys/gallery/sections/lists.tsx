import {useRef, useState} from 'react'
import type {SectionList as PlatformSectionList} from 'react-native'
import {Avatar, Box, Box2, SectionList, Text} from '@/common-adapters'
import {globalMargins, hairlineWidth, styleSheetCreate} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const people = ['alice', 'bob', 'carol', 'dave', 'erin', 'frank', 'grace', 'heidi', 'ivan', 'judy']
const sections = ['Friends', 'Work', 'Chess club', 'Neighbours', 'Everybody else'].map((title, index) => ({
  data: Array.from({length: 40}, (_, row) => people[(row * 3 + index) % people.length] ?? ''),
  key: title,
}))

const Samples = () => {
  const styles = useStyles()
  const list = useRef<PlatformSectionList<string, {key: string}>>(null)
  const [top, setTop] = useState('Friends')
  return (
    <Sample title="In sections">
      <Box2 direction="horizontal" gap="small" style={styles.titles}>
        {sections.map(({key}, sectionIndex) => (
          <Text
            key={key}
            type={key === top ? 'BodySmallSemiboldPrimaryLink' : 'BodySmallSemibold'}
            onClick={() => list.current?.scrollToLocation({animated: false, itemIndex: 0, sectionIndex})}
          >
            {key}
          </Text>
        ))}
      </Box2>
      <Box style={styles.frame}>
        <SectionList
          ref={list}
          getItemHeight={() => 48}
          getSectionHeaderHeight={() => 32}
          ListHeaderComponent={
            <Text style={styles.intro} type="BodySmall">
              Everybody you know
            </Text>
          }
          renderItem={({item}) => (
            <Box2 direction="horizontal" gap="tiny" style={styles.row}>
              <Avatar size={32} username={item} />
              <Text type="BodySemibold">{item}</Text>
            </Box2>
          )}
          renderSectionHeader={({section}) => (
            <Box2 direction="horizontal" style={styles.header}>
              <Text type="BodySmallSemibold">{section.key}</Text>
            </Box2>
          )}
          sections={sections}
          onSectionChange={({key}) => setTop(key)}
        />
      </Box>
    </Sample>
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
