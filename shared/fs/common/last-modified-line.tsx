/*
 * Draws one line that tells when a path last changed and who wrote it. In a row it is a single
 * clipped string; the other two modes centre the line and turn the writer into a link to a
 * profile.
 */
import {use} from 'react'
import {ConnectedUsernames, Text} from '@/common-adapters'
import type {FsPath} from '@/constants/fs/paths'
import {formatTimeForFS} from '@/util/format-time'
import {TodayContext} from '@/util/today'
import {usePathItem} from './hooks/paths'

interface Props {
  mode: 'default' | 'menu' | 'row'
  path: FsPath
}

const by = '\u00a0by\u00a0'

export const LastModifiedLine = ({mode, path}: Props) => {
  const {lastModifiedTimestamp, lastWriter} = usePathItem(path)
  const today = use(TodayContext)
  // A missing or zero timestamp gives an empty string, so the line goes without a time instead of
  // showing a false one.
  const time = lastModifiedTimestamp ? formatTimeForFS(lastModifiedTimestamp, mode !== 'row', today) : ''
  if (mode === 'row')
    return (
      <Text lineClamp={1} type="BodySmall">
        {lastWriter ? time + by + lastWriter : time}
      </Text>
    )
  const inMenu = mode === 'menu'
  return (
    <Text center type={inMenu ? 'BodyTiny' : 'BodySmall'}>
      {time && `Last modified ${time}`}
      {!!lastWriter && (
        <>
          {inMenu && '\n'}
          {by}
          <ConnectedUsernames
            inline
            type={inMenu ? 'BodyTinyLink' : 'BodySmallSecondaryLink'}
            usernames={lastWriter}
            onUsernameClicked="profile"
          />
        </>
      )}
    </Text>
  )
}
