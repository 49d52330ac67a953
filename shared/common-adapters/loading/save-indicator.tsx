import {useEffect, useState} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {Icon} from '../icon'
import {Box2} from '../layout/box'
import {Text} from '../text/text'
import {ProgressIndicator} from './progress-indicator'

interface Times {
  /** The spinner stays at least this long, so that it doesn't flash. */
  minSavingTimeMs: number
  /** How long "Saved" stays. */
  savedTimeoutMs: number
}

interface SaveIndicatorProps extends Times {
  /** The change was refused, so there is nothing to confirm. */
  failed?: boolean
  saving: boolean
  style?: StyleProp<ViewStyle>
}

type SaveState = 'justSaved' | 'saving' | 'savingHysteresis' | 'steady'

interface State {
  lastJustSaved: number
  lastSave: number
  saveState: SaveState
  saving: boolean
}

/** Tells the state to go to now, or after how many milliseconds to ask again. */
const computeNextState = (
  {minSavingTimeMs, savedTimeoutMs}: Times,
  {lastJustSaved, lastSave, saveState, saving}: State,
  now: number
): SaveState | number | undefined => {
  if (saving) return saveState === 'saving' ? undefined : 'saving'
  const waitUntil = (end: number, next: SaveState) => (end > now ? end - now : next)
  switch (saveState) {
    case 'steady':
      return undefined
    case 'saving':
      return 'savingHysteresis'
    case 'savingHysteresis':
      return waitUntil(lastSave + minSavingTimeMs, 'justSaved')
    case 'justSaved':
      return waitUntil(lastJustSaved + savedTimeoutMs, 'steady')
  }
}

/** Stands beside a setting: a spinner while a change is saved, and then "Saved" for a moment. */
export const SaveIndicator = ({failed, style, ...props}: SaveIndicatorProps) => {
  const colors = useColors()
  const styles = useStyles()
  const saveState = useSaveState(failed, props)
  return (
    <Box2 centerChildren direction="horizontal" style={[styles.container, style]}>
      {(saveState === 'saving' || saveState === 'savingHysteresis') && (
        <ProgressIndicator style={styles.spinner} />
      )}
      {/* A quick refusal comes while this still tells of the change before. */}
      {saveState === 'justSaved' && !failed && (
        <>
          <Icon color={colors.green} type="iconfont-check" />
          <Text style={styles.saved} type="BodySmall">
            {'\u00a0 Saved'}
          </Text>
        </>
      )}
    </Box2>
  )
}

const useSaveState = (failed: boolean | undefined, {saving, ...times}: Times & {saving: boolean}) => {
  const [state, setState] = useState(start)
  useEffect(() => {
    const now = Date.now()
    if (saving !== state.saving) {
      setState({...state, lastSave: saving ? now : state.lastSave, saving})
      return undefined
    }
    const next = computeNextState(times, state, now)
    if (typeof next === 'number') {
      const timer = setTimeout(() => setState({...state}), next)
      return () => clearTimeout(timer)
    }
    if (next === 'justSaved') setState({...state, lastJustSaved: now, saveState: failed ? 'steady' : next})
    else if (next) setState({...state, saveState: next})
    return undefined
  })
  return state.saveState
}

const start: State = {lastJustSaved: 0, lastSave: 0, saveState: 'steady', saving: false}

const useStyles = styleSheetCreate(colors => ({
  // Always, so that nothing beside it moves.
  container: {height: globalMargins.medium},
  saved: {color: colors.greenDarkOrGreen},
  spinner: {width: globalMargins.medium},
}))
