import {type ReactElement, type ReactNode, useState} from 'react'
import {
  BackKey,
  Box,
  Box2,
  ProgressBar,
  ProgressIndicator,
  SectionDivider,
  SectionList,
  Text,
} from '@/common-adapters'
import {createInboxSearchSelect, createToggleInboxSearch} from '@/constants/actions/chat'
import {type InboxSearchConvHit, type InboxSearchInfo, makeInboxSearchInfo} from '@/constants/chat/search'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useNavigate} from '@/util/use-navigate'
import {Bot} from '../../bots/bot-row'
import {Hit} from './hit'
import {OpenTeamRow} from './open-team-row'
import {Rover} from './rover'

const noSearch = makeInboxSearchInfo()

/** How many teams and bots show until the user asks for more. */
const few = 3

interface Section {
  /** Shows only a few of its rows at first. */
  isShort?: boolean
  key: 'bots' | 'names' | 'teams' | 'texts'
  rows: ReadonlyArray<ReactElement>
  status: InboxSearchInfo['nameStatus']
  title: string
}

type Flags = Partial<Record<Section['key'], boolean>>

const useSections = (search: InboxSearchInfo): ReadonlyArray<Section> => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const styles = useStyles()
  const hitRow = (hit: InboxSearchConvHit, words?: string, numHits?: number) => {
    const {conversationIDKey} = hit
    const select = () =>
      dispatch(
        createInboxSearchSelect({conversationIDKey, query: words ? new HiddenString(words) : undefined})
      )
    return <Hit key={conversationIDKey} hit={hit} numSearchHits={numHits} onSelectConversation={select} />
  }
  const installBot = (botUsername: string) => open({props: {botUsername}, selected: 'chatInstallBotPick'})
  const nothingUnread = (
    <Text key="none" center style={styles.note} type="BodySmall">
      No unread messages or conversations
    </Text>
  )
  const {nameResults, nameResultsUnread} = search
  const sections: Section[] = [
    {
      key: 'names',
      rows:
        nameResultsUnread && nameResults.length === 0 ? [nothingUnread] : nameResults.map(hit => hitRow(hit)),
      status: search.nameStatus,
      title: nameResultsUnread ? 'Unread' : 'Chats',
    },
    {
      isShort: true,
      key: 'teams',
      rows: search.openTeamsResults.map(team => <OpenTeamRow key={team.name} {...team} />),
      status: search.openTeamsStatus,
      title: search.openTeamsResultsSuggested ? 'Suggested teams' : 'Open teams',
    },
    {
      isShort: true,
      key: 'bots',
      rows: search.botsResults.map((bot, index) => (
        <Bot key={bot.botUsername} bot={bot} firstItem={index === 0} onClick={installBot} />
      )),
      status: search.botsStatus,
      title: search.botsResultsSuggested ? 'Suggested bots' : 'Featured bots',
    },
    {
      key: 'texts',
      rows: search.textResults.map(hit => hitRow(hit, hit.query, hit.numHits)),
      status: search.textStatus,
      title: 'Messages',
    },
  ]
  return nameResultsUnread ? sections.filter(({key}) => key !== 'texts') : sections
}

/** Stands in for the list of conversations while the user looks for some of them. */
export const InboxSearch = ({header}: {header: ReactNode}) => {
  const dispatch = useDispatch()
  const styles = useStyles()
  const search = useSelector(({chat2}) => chat2.inboxSearch ?? noSearch)
  const [collapsed, setCollapsed] = useState<Flags>({})
  const [showsAll, setShowsAll] = useState<Flags>({})
  const hasFailed = search.textStatus === 'error'
  const isIndexing = !hasFailed && search.indexPercent > 0 && search.indexPercent < 100
  const all = useSections(search)
  // The last section tells how far the search is, and moves none by coming and going.
  const tellsProgress = ({key, status}: Section) => key === 'texts' && (status === 'inprogress' || isIndexing)
  const sections = all
    .filter(section => section.rows.length > 0 || tellsProgress(section))
    .map(section => {
      const {isShort, key, rows} = section
      return {
        ...section,
        data: collapsed[key] ? [] : rows.slice(0, isShort && !showsAll[key] ? few : undefined),
      }
    })
  const nothingYet = all.some(({status}) => status === 'inprogress') ? (
    <ProgressIndicator style={styles.note} />
  ) : (
    all.every(({status}) => status === 'success') && (
      <Text center style={styles.note} type="BodySmall">
        No results were found
      </Text>
    )
  )

  const renderHeader = ({isShort, key, rows, status, title}: Section) => (
    <>
      <SectionDivider
        collapsed={!!collapsed[key]}
        label={
          <>
            <Text type="BodySmallSemibold">{title}</Text>
            {isShort && rows.length > few && !collapsed[key] && (
              <Text
                type="BodySmallSecondaryLink"
                onClick={() => setShowsAll({...showsAll, [key]: !showsAll[key]})}
              >
                {showsAll[key] ? '(less)' : '(more)'}
              </Text>
            )}
          </>
        }
        showSpinner={status === 'inprogress'}
        onToggleCollapsed={() => setCollapsed({...collapsed, [key]: !collapsed[key]})}
      />
      {key === 'texts' && isIndexing && (
        <Box2 direction="horizontal" gap="tiny" style={styles.indexing}>
          <Text type="BodyTiny">Indexing...</Text>
          <ProgressBar ratio={search.indexPercent / 100} style={globalStyles.flexOne} />
        </Box2>
      )}
    </>
  )
  return (
    <Box style={styles.screen}>
      <Rover />
      {/* To the conversations, and only then out of the app. */}
      <BackKey onBack={() => dispatch(createToggleInboxSearch({enabled: false}))} />
      <SectionList<ReactElement, Section>
        keyExtractor={({key}) => `${key}`}
        ListEmptyComponent={nothingYet || null}
        ListHeaderComponent={
          <>
            {header}
            {/* Above all sections, since each may still hold what the search before has found. */}
            {hasFailed && (
              <Text center style={styles.error} type="BodyTiny">
                Search failed, please try again, or contact Zarnith describing the problem.
              </Text>
            )}
          </>
        }
        renderItem={({item}) => <Box style={styles.row}>{item}</Box>}
        renderSectionHeader={({section}) => renderHeader(section)}
        sections={sections}
      />
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  error: {
    color: colors.redDarkOrRed,
    paddingBottom: globalMargins.tiny,
    paddingHorizontal: globalMargins.small,
  },
  indexing: {backgroundColor: colors.white, padding: globalMargins.tiny},
  note: {padding: globalMargins.small},
  row: {backgroundColor: colors.white},
  screen: {flex: 1, overflow: 'hidden'},
}))
