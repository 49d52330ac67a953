/*
 * Draws the window in which a picture is placed, or a camera button of the same shape while there
 * is none. It keeps no state: the props are the area that useAvatar returns, so picks and zooms go
 * back there through onPick and onZoom.
 */
import {Image} from 'react-native'
import {Button, ClickableBox, Icon, ZoomableBox} from '@/common-adapters'
import {sourceOf} from '@/platform/files'
import {globalStyles, useColors} from '@/styles'
import {coverSize} from './crop'
import type {useAvatar} from './use-avatar'

type Props = ReturnType<typeof useAvatar>['area'] & {isRound?: boolean}

/** The picture behind a window of the avatar's shape, to be moved and zoomed. */
export const CropArea = ({firstZoom, image, isRound, onPick, onZoom, side}: Props) => {
  const colors = useColors()
  // Shared by both branches, so that the layout doesn't jump when a picture arrives. Half the side
  // as radius makes a circle, 160 for a side of 320.
  const frame = {
    alignSelf: 'center',
    backgroundColor: colors.black_05,
    borderRadius: isRound ? side / 2 : 32,
    height: side,
    width: side,
  } as const
  // The picture's URI is the key of the zoomable box, so another picture mounts a new box that
  // starts from its own firstZoom instead of keeping the old position.
  return (
    <>
      {image ? (
        <ZoomableBox key={image.uri} firstZoom={firstZoom} maxZoom={10} style={frame} onZoom={onZoom}>
          <Image
            aria-label="The new avatar"
            // Otherwise Android keeps no more pixels than show before it is zoomed.
            resizeMethod="scale"
            source={{uri: sourceOf(image.uri)}}
            style={coverSize(image, side)}
          />
        </ZoomableBox>
      ) : (
        <ClickableBox
          aria-label="Pick an avatar"
          role="button"
          style={[frame, globalStyles.flexBoxCenter]}
          onClick={onPick}
        >
          <Icon color={colors.black_20} fontSize={48} type="iconfont-camera" />
        </ClickableBox>
      )}
      <Button label={image ? 'Pick a new avatar' : 'Pick an avatar'} mode="Secondary" onClick={onPick} />
    </>
  )
}
