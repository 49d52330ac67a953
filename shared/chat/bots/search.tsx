import {type ReactElement, useState} from 'react'
import {
  LoadFailed,
  Modal,
  NameWithIcon,
  ProgressIndicator,
  SearchFilter,
  SectionDivider,
  SectionList,
  Text,
  useModalHeaderTitleAndCancel,
} from '@/common-adapters'
import {createGetFeaturedBots, createSearchFeaturedAndUsers} from '@/constants/actions/bots'
import {createClearModals} from '@/constants/actions/route-tree'
import {getFeaturedSorted} from '@/constants/bots'
import type {ScreenProps} from '@/constants/routes/route-table'
import {globalMargins, padding} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useDebounce} from '@/util/debounce'
import {useLoadAction} from '@/util/use-load-action'
import {useNavigate} from '@/util/use-navigate'
import {Bot} from './bot-row'

const mostUsers = 3

/** "Add a bot": a featured one, or any user who is one. */
export const SearchBotPopup = ({route: {params}}: ScreenProps<'chatSearchBots'>) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const [query, setQuery] = useState('')
  const onChange = useDebounce(setQuery, 200)
  const page = useLoadAction(createGetFeaturedBots())
  const search = useLoadAction(!!query && createSearchFeaturedAndUsers({query}), query)
  const directory = useSelector(({chat2}) => chat2.featuredBotsMap)
  const results = useSelector(({chat2}) => chat2.botSearchResults.get(query))
  const header = useModalHeaderTitleAndCancel('Add a bot', () => dispatch(createClearModals()))

  const pick = (botUsername: string) => open({props: {...params, botUsername}, selected: 'chatInstallBot'})
  const bots = query ? results?.bots : getFeaturedSorted(directory)
  const botRows = bots?.map((bot, index) => (
    <Bot key={bot.botUsername} bot={bot} firstItem={index === 0} onClick={pick} />
  ))
  const userRows = results?.users
    ?.filter(username => !bots?.some(({botUsername}) => botUsername === username))
    .slice(0, mostUsers)
    .map(username => (
      <NameWithIcon
        key={username}
        colorFollowing
        horizontal
        clickType="onClick"
        containerStyle={row}
        username={username}
        onClick={() => pick(username)}
      />
    ))

  const found = (rows: ReadonlyArray<ReactElement> | undefined, what: string) => {
    if (rows?.length) return rows
    if (search.loading) return []
    return [
      rows ? (
        note('No results were found')
      ) : (
        <LoadFailed key="failed" error={searchFailed} what={what} onRetry={search.reload} />
      ),
    ]
  }
  const featured = () => {
    if (query || botRows?.length) return found(botRows, 'the featured bots')
    if (page.error)
      return [<LoadFailed key="failed" error={page.error} what="the featured bots" onRetry={page.reload} />]
    return [page.loading ? <ProgressIndicator key="loading" style={row} /> : note('No results were found')]
  }
  return (
    <Modal noScrollView header={header}>
      <SearchFilter
        style={{marginVertical: globalMargins.tiny}}
        focusOnMount
        icon="iconfont-search"
        placeholderText="Search featured bots or users..."
        waiting={search.loading}
        onChange={onChange}
      />
      <SectionList
        keyExtractor={item => `${item.key}`}
        renderItem={({item}) => item}
        renderSectionHeader={({section}) => <SectionDivider label={section.key} />}
        sections={[
          {data: query ? found(userRows, 'the users') : [note('Enter a bot username above')], key: 'Users'},
          {data: featured(), key: 'Featured bots'},
        ]}
      />
    </Modal>
  )
}

const row = padding(globalMargins.tiny, globalMargins.small)
const searchFailed = new Error('The search has failed.')
const note = (text: string) => (
  <Text key={text} style={{padding: globalMargins.small}} type="BodySmall">
    {text}
  </Text>
)
