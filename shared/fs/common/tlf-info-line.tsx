/*
 * Draws the line of details for a top-level folder. Among mixed types it gives the type and the
 * time of the last change, and otherwise it tells whose accounts were reset. The tags for a new
 * folder and for a reset of one's own appear in rows only.
 */
import {use} from 'react'
import {Box2, NewMeta, ResetMeta, Text} from '@/common-adapters'
import {type FsPath, getPathVisibility} from '@/constants/fs/paths'
import {useSelector} from '@/util/container'
import {formatTimeForFS} from '@/util/format-time'
import {TodayContext} from '@/util/today'
import {listInWords} from '@/util/words'
import {useTlfOf} from './hooks/paths'

interface Props {
  /** Among top-level folders of several types. */
  mixedMode?: boolean
  mode: 'default' | 'row'
  path: FsPath
}

/**
 * Expects at least one name; the caller checks the length first.
 */
const getOtherResetText = (names: ReadonlyArray<string>) =>
  names.length === 1
    ? `${names[0]} has reset or deleted their account.`
    : `${listInWords(names)} have reset or deleted their accounts.`

export const TlfInfoLine = ({mixedMode, mode, path}: Props) => {
  const {isNew, resetParticipants, tlfMtime} = useTlfOf(path)
  const isSelfReset = useSelector(state => resetParticipants.includes(state.config.username))
  const inRow = mode === 'row'
  const hasResetTag = inRow && isSelfReset
  const today = use(TodayContext)
  // After a reset of the user's own account the time stays empty, even if there is one. The bullet
  // then appears only in a row, where the reset tag follows it.
  const time = tlfMtime && !isSelfReset ? formatTimeForFS(tlfMtime, !inRow, today) : ''
  const look = {center: !inRow, lineClamp: inRow ? 1 : undefined, style: shrinking}
  return (
    <Box2 fullWidth alignItems="center" centerChildren={!inRow} direction="horizontal" gap="xtiny">
      {inRow && isNew && <NewMeta />}
      {mixedMode && (
        <Text
          {...look}
          type="BodySmall"
        >{`${getPathVisibility(path)}/${time || hasResetTag ? ' •\u00a0' : ''}${time}`}</Text>
      )}
      {hasResetTag && <ResetMeta />}
      {!mixedMode && resetParticipants.length > 0 && (
        <Text {...look} type="BodySmallError">
          {isSelfReset ? 'Participants have to let you back in.' : getOtherResetText(resetParticipants)}
        </Text>
      )}
    </Box2>
  )
}

/**
 * React Native does not shrink a flex child by default, so without this a long text would push
 * past the tags beside it.
 */
const shrinking = {flexShrink: 1}
