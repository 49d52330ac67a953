import {type ReactNode, useState} from 'react'
import {CheckCircle, footerWith, List, ListItem2, Modal, SearchFilter, Text} from '@/common-adapters'
import type {ConversationIDKey, ConversationMeta} from '@/constants/chat'
import {globalMargins, useColors} from '@/styles'
import {compareNames} from '@/util/compare-names'
import {useTicks} from '@/util/use-ticks'
import {makeInsertMatcher, matches} from '@/util/words'
import {StepBack} from './step-back'

export type Channels = ReadonlyMap<ConversationIDKey, ConversationMeta>
type Chosen = ReadonlyArray<ConversationIDKey>

interface Props {
  channelMetas: Channels
  /** None means all. */
  installInConvs: Chosen
  /** Tells how loading the channels goes. */
  loadState: ReactNode
  /** Leaves the choice as it was. */
  onBack: () => void
  onDone: (installInConvs: Chosen) => void
  teamName: string
}

/** The channels that a restricted bot is limited to. */
export const ChannelPicker = ({channelMetas, installInConvs, loadState, onBack, onDone, teamName}: Props) => {
  const colors = useColors()
  const {setTicked: setChosen, ticked: chosen, toggle} = useTicks(installInConvs)
  const [takesAll, setTakesAll] = useState(installInConvs.length === 0)
  const [filter, setFilter] = useState('')
  const matcher = makeInsertMatcher(filter)
  const listed = [...channelMetas.values()]
    .filter(({channelname, description}) => matcher.test(channelname) || matches(filter, description))
    .sort((a, b) => compareNames(a.channelname, b.channelname))

  const toggleAll = () => {
    setTakesAll(!takesAll)
    setChosen([])
  }

  const hasNone = !takesAll && chosen.length === 0
  return (
    <Modal
      noScrollView
      footer={footerWith({
        disabled: hasNone,
        label: hasNone ? 'Select at least one channel' : 'Done',
        onClick: () => onDone(chosen),
      })}
      header={{
        leftButton: <StepBack onBack={onBack} />,
        title: 'Channels',
      }}
    >
      <SearchFilter
        style={{marginVertical: globalMargins.tiny}}
        focusOnMount
        placeholderCentered
        icon="iconfont-search"
        placeholderText={`Search channels in ${teamName}`}
        onChange={setFilter}
      />
      <ListItem2
        firstItem
        action={<CheckCircle checked={takesAll} hint="All channels" style={circle} onCheck={toggleAll} />}
        body={<Text type="BodyBold">All channels</Text>}
        containerStyleOverride={indent}
        style={{backgroundColor: colors.blueGrey}}
        type="Small"
        onClick={toggleAll}
      />
      {loadState}
      <List
        items={listed}
        keyProperty="conversationIDKey"
        renderItem={({index, item: {channelname, conversationIDKey, description}}) => (
          <ListItem2
            action={
              <CheckCircle
                checked={takesAll || chosen.includes(conversationIDKey)}
                disabled={takesAll}
                disabledColor={colors.black_20}
                hint={`#${channelname}`}
                style={circle}
                onCheck={() => toggle(conversationIDKey)}
              />
            }
            body={
              <>
                <Text lineClamp={1} type="Body">{`#${channelname}`}</Text>
                {!!description && (
                  <Text lineClamp={1} type="BodySmall">
                    {description}
                  </Text>
                )}
              </>
            }
            containerStyleOverride={indent}
            firstItem={index === 0}
            style={takesAll && {opacity: 0.4}}
            type="Small"
            onClick={takesAll ? undefined : () => toggle(conversationIDKey)}
          />
        )}
      />
    </Modal>
  )
}

const circle = {marginHorizontal: globalMargins.tiny}
const indent = {marginLeft: globalMargins.small}
