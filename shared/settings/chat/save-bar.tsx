import {Button, ErrorLine} from '@/common-adapters'
import {Buttons, SaveState} from '../layout'

interface SaveBarProps {
  canSave: boolean
  error?: string
  hasChanged: boolean
  /** Nothing has changed since the last save. */
  isSaved: boolean
  load: {error?: Error; reload: () => void}
  save: {submit: () => void; waiting: boolean}
}

/** Below a part of the page that is saved whole. */
export const SaveBar = ({canSave, error, hasChanged, isSaved, load, save}: SaveBarProps) => (
  <>
    <Buttons>
      <Button
        small
        disabled={!canSave || !hasChanged}
        label="Save"
        waiting={save.waiting}
        onClick={() => save.submit()}
      />
      {load.error && <Button small label="Retry" mode="Secondary" onClick={() => load.reload()} />}
      <SaveState hasChanged={hasChanged} isSaved={isSaved} />
    </Buttons>
    <ErrorLine error={error} />
  </>
)
