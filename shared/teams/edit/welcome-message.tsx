/*
 * Loads a team's welcome note and edits it in the shared text editor. The note is read from the
 * store, and until it is there the editor shows the loading row with the load's error and retry. A
 * note that the store already has can be edited at once, whatever the load is doing.
 */
import {createLoadWelcomeMessage, createSetWelcomeMessage} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getTeamWelcomeMessageByID} from '@/constants/teams/selectors'
import {computeWelcomeMessageTextRaw} from '@/constants/teams/welcome-message'
import {useSelector} from '@/util/container'
import {useLoadAction} from '@/util/use-load-action'
import {LoadingRow} from '../common/loading-row'
import {TextEditor} from './text-editor'

export const EditTeamWelcomeMessage = ({route}: ScreenProps<'teamEditWelcomeMessage'>) => {
  const {teamID} = route.params
  const {error, reload} = useLoadAction(createLoadWelcomeMessage({teamID}), teamID)
  const message = useSelector(state => getTeamWelcomeMessageByID(state, teamID))
  return (
    <TextEditor
      emptyNote="No welcome note will be shown to new members."
      label="Welcome note"
      maxLength={400}
      pending={<LoadingRow error={error} reload={reload} what="the welcome note" />}
      rowsMax={8}
      save={raw => createSetWelcomeMessage({message: {raw, set: true}, teamID})}
      stored={message && computeWelcomeMessageTextRaw(message, false)}
      title="Edit welcome note"
    />
  )
}
