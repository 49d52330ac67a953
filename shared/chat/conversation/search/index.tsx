/*
 * Draws the search bar: a way out, the field, the state of the search and two arrows. The logic is
 * in useThreadSearch, and the bar turns its values into words and its functions into taps. Enter
 * and the arrows move one shared position, so the count follows whichever was used.
 */
import {BackKey, Box2, Icon, PlainInput, ProgressIndicator, Text, useReturnedFocus} from '@/common-adapters'
import {createToggleThreadSearch} from '@/constants/actions/chat'
import type {ConversationIDKey} from '@/constants/chat'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDispatch} from '@/util/container'
import {useThreadSearch} from './use-thread-search'

/** Takes the input's place while the user looks for something in the thread. */
export const ThreadSearchContainer = ({conversationIDKey}: {conversationIDKey: ConversationIDKey}) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const styles = useStyles()
  useReturnedFocus()
  const {hasFailed, numHits, onEnter, selectedIndex, setText, status, step, text} =
    useThreadSearch(conversationIDKey)
  // The index counts from 0, so index 2 among 7 hits reads "3 of 7". Hits are counted even while
  // the search is still running. Without hits, "No results" waits for the status done, and stays
  // out if the search failed, as that has a line of its own.
  const count =
    numHits > 0 ? `${selectedIndex + 1} of ${numHits}` : status === 'done' && !hasFailed && 'No results'
  const close = () => dispatch(createToggleThreadSearch({conversationIDKey}))
  // Without hits the arrows change colour but still take taps, which step then ignores. The up
  // arrow adds 1 to the index and is labelled as the older result, so the bar relies on hits that
  // run from newest to oldest.
  const arrow = {color: numHits > 0 ? colors.blue : colors.black_50, padding: 'tiny'} as const
  return (
    <Box2 noShrink direction="horizontal" style={styles.bar}>
      <BackKey onBack={close} />
      <Text style={styles.cancel} type="BodySemibold" onClick={close}>
        Cancel
      </Text>
      <Box2 direction="horizontal" gap="xtiny" style={styles.box}>
        <PlainInput
          autoFocus
          placeholder="Search..."
          returnKeyType="search"
          style={styles.field}
          value={text}
          onChangeText={setText}
          onEnterKeyDown={onEnter}
        />
        {status === 'inprogress' && <ProgressIndicator style={styles.spinner} />}
        {count && (
          <Text style={styles.count} type="BodySmall">
            {count}
          </Text>
        )}
        {hasFailed && (
          <Text style={styles.count} type="BodySmallError">
            Search failed
          </Text>
        )}
      </Box2>
      <Icon {...arrow} hint="Older result" type="iconfont-arrow-up" onClick={() => step(1)} />
      <Icon {...arrow} hint="Newer result" type="iconfont-arrow-down" onClick={() => step(-1)} />
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  bar: {backgroundColor: colors.blueLighter3, padding: globalMargins.tiny},
  box: {
    ...globalStyles.flexOne,
    backgroundColor: colors.white,
    borderColor: colors.black_20,
    borderRadius,
    borderWidth: 1,
    height: 36,
    marginLeft: globalMargins.tiny,
    paddingHorizontal: globalMargins.tiny,
  },
  cancel: {color: colors.blueDarkOrBlueLight, flexShrink: 0},
  count: {flexShrink: 0},
  field: {flex: 1, minWidth: 0},
  spinner: {height: 16, width: 16},
}))
