/*
 * Builds the emoji tab of a team in two stages. It first makes sure the id of the team's general
 * conversation is in the store, then reads the emoji of that conversation. Each stage can wait or
 * fail and shows its own loading row, and rows that change an emoji get the reload of the second
 * stage.
 */
import {createFindGeneralConvIDFromTeamID} from '@/constants/actions/chat'
import type {TeamID} from '@/constants/teams/ids'
import {getCanPerformByID, getRole} from '@/constants/teams/permissions'
import {useSelector} from '@/util/container'
import {useLoad} from '@/util/use-load'
import {useLoadAction} from '@/util/use-load-action'
import {makeLoadingRow} from '../../common/loading-row'
import {makeNothingRow} from '../../common/nothing-row'
import {makeSection, makeSingleRow} from '../../common/sections'
import {readEmojis} from '../../emoji/read-emojis'
import {EmojiAddRow, EmojiItemRow} from './rows'

export const useEmojiSections = (teamID: TeamID, isShown: boolean) => {
  const {manageEmojis} = useSelector(state => getCanPerformByID(state, teamID))
  const isMember = useSelector(state => getRole(state, teamID) !== 'none')
  // A team's emoji belong to its #general.
  const general = useSelector(({chat2}) => chat2.teamIDToGeneralConvID.get(teamID))
  // The argument is false when the tab is hidden, the user is no member or the id is already
  // known. Once the id arrives in the store, the request is no longer made.
  const lookup = useLoadAction(
    isShown && isMember && !general && createFindGeneralConvIDFromTeamID({teamID}),
    teamID
  )
  // Keyed by the conversation, so the emoji of one team are not taken for those of another. It
  // does not start by itself while the tab is hidden or the id is unknown.
  const {data, error, reload} = useLoad(async () => general && readEmojis(general), general, {
    onlyOnRequest: !isShown || !general,
  })
  // These checks come after the hooks, which React needs called in the same order on every render.
  if (!isMember) return [makeNothingRow('Only members see the emoji of this team.')]
  if (!general) return [makeLoadingRow({...lookup, what: 'the emoji'})]
  const props = {conversationIDKey: general, onChange: reload, teamID}
  // If a reload fails while older data is held, the row with the error stands above the old list.
  // The line about having no emoji needs a successful, empty result, so it does not flash up
  // during loading.
  return [
    manageEmojis && makeSingleRow('add emoji', <EmojiAddRow {...props} />),
    (!!error || !data) && makeLoadingRow({error, reload, what: 'the emoji'}),
    !error && !!data && data.length === 0 && makeNothingRow('This team has no emoji of its own.'),
    makeSection({
      data: data || [],
      key: 'emoji',
      // The alias is also what a removal is sent with.
      keyOf: ({alias}) => alias,
      renderItem: ({item}) => <EmojiItemRow {...props} emoji={item} />,
    }),
  ]
}
