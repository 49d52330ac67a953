import {Button, ErrorLine} from '@/common-adapters'
import {Buttons, Saved} from '../layout'

interface SaveBarProps {
  canSave: boolean
  error?: string
  /** Nothing has changed since the last save. */
  isSaved: boolean
  load: {error?: Error; reload: () => void}
  save: {submit: () => void; waiting: boolean}
}

/** Below a part of the page that is saved whole. */
export const SaveBar = ({canSave, error, isSaved, load, save}: SaveBarProps) => (
  <>
    <Buttons>
      <Button small disabled={!canSave} label="Save" waiting={save.waiting} onClick={() => save.submit()} />
      {load.error && <Button small label="Retry" mode="Secondary" onClick={() => load.reload()} />}
      {isSaved && <Saved />}
    </Buttons>
    <ErrorLine error={error} />
  </>
)
