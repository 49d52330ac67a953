/*
 * Draws overlapping avatars in a row or a column and ends with a count of the people left out. The
 * list is cut to `maxShown`, the remainder becomes the count, and a table of measures for each
 * direction supplies margins that scale with the avatar size. Falling z-indexes put earlier people
 * on top.
 */
import {styleSheetCreate, useColors} from '@/styles'
import {Box, Box2} from '../layout/box'
import {Text} from '../text/text'
import {ConnectedAvatar} from '.'
import type {AvatarSize} from './sizes'

interface AvatarLineProps {
  alignSelf?: 'center' | 'flex-end' | 'flex-start'
  layout: 'horizontal' | 'vertical'
  /** How many are drawn; the others are counted behind them. */
  maxShown?: number
  size: AvatarSize
  /**
   * Names serve as keys, so they must not repeat.
   */
  usernames: ReadonlyArray<string>
}

/** People in a row or a column, each partly covered by the one before. */
export const AvatarLine = ({alignSelf, layout, maxShown, size, usernames}: AvatarLineProps) => {
  const styles = useStyles()
  const colors = useColors()
  // Without `maxShown`, `slice` keeps everybody and nothing is counted. Seven names with a limit
  // of 4 give four avatars and "+3".
  const shown = usernames.slice(0, maxShown)
  const hidden = usernames.length - shown.length
  const place = places[layout](size)
  // The label names only the people who are drawn.
  return (
    <Box aria-label={shown.join(', ')} role="group" style={{alignSelf}}>
      <Box2 direction={layout} style={place.line}>
        {shown.map((username, index) => (
          <ConnectedAvatar
            key={username}
            borderColor={colors.white}
            size={size}
            style={[place.avatar, {zIndex: shown.length - index}]}
            username={username}
          />
        ))}
        {hidden > 0 && (
          <Box2 alignItems="center" direction={layout} style={[styles.others, place.others]}>
            <Text style={[styles.count, place.count]} type={size >= 48 ? 'BodySmallBold' : 'BodyTinyBold'}>
              {`+${hidden}`}
            </Text>
          </Box2>
        )}
      </Box2>
    </Box>
  )
}

const places = {
  // At size 48 each avatar pulls the next one 16 under itself. The line's right margin of 18 gives
  // back the last avatar's 16 and leaves 2 for its ring. The count's box also starts 16 under the
  // last avatar, so its padding of 24 keeps the text 8 clear of the picture.
  horizontal: (size: number) => ({
    avatar: {marginRight: -size / 3},
    count: {paddingRight: size / 5},
    line: {marginLeft: 2, marginRight: size / 3 + 2},
    others: {
      borderBottomRightRadius: size,
      borderTopRightRadius: size,
      height: size,
      paddingLeft: size / 2,
    },
  }),
  // The same measures turned downwards: margins act at the bottom, and the box is rounded at its
  // lower corners.
  vertical: (size: number) => ({
    avatar: {marginBottom: -size / 3},
    count: {paddingBottom: size / 5},
    line: {marginBottom: size / 3 + 2, marginTop: 2},
    others: {
      borderBottomLeftRadius: size,
      borderBottomRightRadius: size,
      paddingTop: size / 2,
      width: size,
    },
  }),
}

const useStyles = styleSheetCreate(colors => ({
  count: {color: colors.black_50},
  others: {backgroundColor: colors.grey, justifyContent: 'flex-end'},
}))
