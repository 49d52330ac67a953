/*
 * Lists the proofs that the store suggests and narrows them down as the user types. The filter is
 * local state, and the list is computed anew from it on each render. Pressing a row dispatches the
 * action that starts that proof.
 */
import {useState} from 'react'
import {
  Box2,
  Icon,
  List,
  ListItem2,
  Meta,
  Modal,
  SearchFilter,
  Text,
  useModalHeaderTitleAndCancel,
} from '@/common-adapters'
import {createAddProof} from '@/constants/actions/profile'
import type {TrackerAssertion} from '@/constants/tracker'
import {globalMargins, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {makeInsertMatcher} from '@/util/words'
import {ThemedSiteIcon} from '../site-icon'

/** The one whose very name was typed comes first. */
const matching = (providers: ReadonlyArray<TrackerAssertion>, filter: string) => {
  const matcher = makeInsertMatcher(filter)
  // The second part skips the exact match, or that provider would be listed twice under one key.
  // The comparison heeds case: typing "GitHub" in full moves a provider of that name to the top,
  // while "github" leaves it in its place if the matcher accepts it. Within both parts the store's
  // order is kept.
  return [
    ...providers.filter(({pickerText}) => pickerText === filter),
    ...providers.filter(
      ({pickerSubtext, pickerText}) =>
        pickerText !== filter && (matcher.test(pickerText) || matcher.test(pickerSubtext))
    ),
  ]
}

/** All that the user could still prove. */
export const ProofsList = () => {
  const {close} = useNavigate()
  const providers = useSelector(({tracker2}) => tracker2.proofSuggestions)
  const [filter, setFilter] = useState('')
  // The list does its own scrolling, so the modal is told to leave out its scroll view. The number
  // in the placeholder counts all suggestions, not the matches.
  return (
    <Modal noScrollView header={useModalHeaderTitleAndCancel('Add more identities', close)}>
      <Box2 fullWidth direction="vertical" style={search}>
        <SearchFilter
          focusOnMount
          icon="iconfont-search"
          placeholderText={`Search ${providers.length} platforms`}
          value={filter}
          onChange={setFilter}
        />
      </Box2>
      <List
        items={matching(providers, filter)}
        keyProperty="assertionKey"
        renderItem={({index, item: provider}) => <Provider isFirst={index === 0} provider={provider} />}
      />
    </Modal>
  )
}

/**
 * The first row is the first one after filtering, so isFirst can move to another provider with
 * every letter typed.
 */
const Provider = ({isFirst, provider}: {isFirst: boolean; provider: TrackerAssertion}) => {
  // The assertion's key doubles as the platform in the action, so it has to be passed on
  // unchanged.
  const {assertionKey: platform, metas, pickerSubtext, pickerText} = provider
  const colors = useColors()
  const dispatch = useDispatch()
  // Of the metas only one labelled "new" shows, as a badge. An empty subtext is left out
  // altogether.
  return (
    <ListItem2
      action={<Icon color={colors.black_50} fontSize={20} type="iconfont-arrow-right" />}
      body={
        <Box2 fullWidth direction="vertical">
          <Text type="BodySemibold">{pickerText}</Text>
          <Box2 fullWidth alignItems="center" direction="horizontal" gap="xtiny">
            {metas.some(({label}) => label === 'new') && <Meta backgroundColor={colors.blue} title="NEW" />}
            {!!pickerSubtext && <Text type="BodySmall">{pickerSubtext}</Text>}
          </Box2>
        </Box2>
      }
      firstItem={isFirst}
      icon={<ThemedSiteIcon full icons={provider} size={32} />}
      type="Small"
      onClick={() => dispatch(createAddProof({platform, reason: 'profile'}))}
    />
  )
}

const search = {padding: globalMargins.tiny}
