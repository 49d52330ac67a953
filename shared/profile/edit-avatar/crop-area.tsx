import {Image} from 'react-native'
import {Button, ClickableBox, Icon, ZoomableBox} from '@/common-adapters'
import {sourceOf} from '@/platform/files'
import {globalStyles, useColors} from '@/styles'
import type {useAvatar} from './use-avatar'

type Props = ReturnType<typeof useAvatar>['area'] & {isRound?: boolean}

/** The picture behind a window of the avatar's shape, to be moved and zoomed. */
export const CropArea = ({image, isRound, onPick, onZoom, side}: Props) => {
  const colors = useColors()
  const frame = {
    alignSelf: 'center',
    backgroundColor: colors.black_05,
    borderRadius: isRound ? side / 2 : 32,
    height: side,
    width: side,
  } as const
  const ratio = image?.height ? image.width / image.height : 1
  return (
    <>
      {image ? (
        <ZoomableBox key={image.uri} maxZoom={10} style={frame} onZoom={onZoom}>
          <Image
            aria-label="The new avatar"
            source={{uri: sourceOf(image.uri)}}
            style={{height: side * Math.max(1, 1 / ratio), width: side * Math.max(1, ratio)}}
          />
        </ZoomableBox>
      ) : (
        <ClickableBox style={[frame, globalStyles.flexBoxCenter]} onClick={onPick}>
          <Icon color={colors.black_20} fontSize={48} type="iconfont-camera" />
        </ClickableBox>
      )}
      <Button label={image ? 'Pick a new avatar' : 'Pick an avatar'} mode="Secondary" onClick={onPick} />
    </>
  )
}
