import type {ReactNode} from 'react'
import {SectionDivider, SectionList, Text} from '@/common-adapters'
import {createInboxSearchSelect} from '@/constants/actions/chat'
import {type InboxSearchConvHit, type InboxSearchTextHit, makeInboxSearchInfo} from '@/constants/chat/search'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {Hit} from './hit'

const noSearch = makeInboxSearchInfo()

const wordsOf = (hit: InboxSearchConvHit | InboxSearchTextHit) => ('query' in hit ? hit.query : '')

/** Stands in for the list of conversations while the user looks for some of them. */
export const InboxSearch = ({header}: {header: ReactNode}) => {
  const dispatch = useDispatch()
  const styles = useStyles()
  const search = useSelector(({chat2}) => chat2.inboxSearch ?? noSearch)
  const {nameResults, nameResultsUnread, nameStatus, textResults, textStatus} = search
  const select = (hit: InboxSearchConvHit) => {
    const words = wordsOf(hit)
    const query = words ? {query: new HiddenString(words)} : {}
    dispatch(createInboxSearchSelect({conversationIDKey: hit.conversationIDKey, ...query}))
  }
  const names = {
    data: nameResults,
    key: 'names',
    none: nameResultsUnread ? 'No unread messages or conversations' : 'No chats',
    status: nameStatus,
    title: nameResultsUnread ? 'Unread' : 'Chats',
  }
  const texts = {data: textResults, key: 'texts', none: 'No messages', status: textStatus, title: 'Messages'}
  return (
    <SectionList<InboxSearchConvHit | InboxSearchTextHit, typeof names>
      keyExtractor={({conversationIDKey}) => conversationIDKey}
      ListHeaderComponent={header}
      renderItem={({item}) => (
        <Hit
          hit={item}
          numSearchHits={'numHits' in item ? item.numHits : undefined}
          onSelectConversation={() => select(item)}
        />
      )}
      renderSectionFooter={({section: {data, none, status}}) => (
        <Outcome isEmpty={data.length === 0} none={none} status={status} />
      )}
      renderSectionHeader={({section: {status, title}}) => (
        <SectionDivider label={title} showSpinner={status === 'inprogress'} />
      )}
      sections={nameResultsUnread ? [names] : [names, texts]}
      style={styles.list}
    />
  )
}

interface OutcomeProps {
  isEmpty: boolean
  none: string
  status: string
}

/** Why a section has no rows, or no more of them. */
const Outcome = ({isEmpty, none, status}: OutcomeProps) => {
  const styles = useStyles()
  if (status === 'error')
    return (
      <Text center style={[styles.note, styles.error]} type="BodyTiny">
        Search failed, please try again, or contact Zarnith describing the problem.
      </Text>
    )
  if (status !== 'success' || !isEmpty) return null
  return (
    <Text center style={styles.note} type="BodySmall">
      {none}
    </Text>
  )
}

const useStyles = styleSheetCreate(colors => ({
  error: {color: colors.redDark},
  list: globalStyles.flexOne,
  note: {padding: globalMargins.small},
}))
