import {useEffect, useEffectEvent, useState} from 'react'
import {clampImageSize} from '@/constants/chat/image-size'
import {globalStyles} from '@/styles'
import {Box} from '../layout/box'
import {NativeImage} from './native-image'
import {ZoomableBox} from './zoomable'

interface Picture {
  height: number
  uri: string
  width: number
}

/** Android draws none that takes more than 100 MB. */
const maxPixels = 25_000_000

interface Props {
  /** For those who can't see it. */
  name: string
  onError: () => void
  onLoad: () => void
  /** Stands in when the picture itself can't be read. */
  preview?: Picture
  source: string
}

/** As large as the room allows, but no larger than it is, until it is zoomed. */
export const AutoMaxSizeImage = ({name, onError, onLoad, preview, source}: Props) => {
  const [room, setRoom] = useState({height: 0, width: 0})
  const [picture, setPicture] = useState<Picture>()
  const fallBack = useEffectEvent(() => {
    setPicture(preview)
    onError()
  })
  useEffect(() => {
    let isLatest = true
    NativeImage.getSize(
      source,
      (width, height) => {
        if (isLatest) setPicture({height, uri: source, width})
      },
      () => {
        if (isLatest) fallBack()
      }
    )
    return () => {
      isLatest = false
    }
  }, [source])
  return (
    <Box style={globalStyles.flexOne} onLayout={({nativeEvent}) => setRoom(nativeEvent.layout)}>
      {picture && (
        <ZoomableBox maxZoom={10} style={globalStyles.flexOne}>
          {/* The cached image keeps no more pixels than it shows, and Android halves a picture until no side has
          more than 2,048: both would blur the zoom. */}
          <NativeImage
            aria-label={name}
            resizeMethod={picture.width * picture.height > maxPixels ? 'resize' : 'none'}
            resizeMode="contain"
            source={{uri: picture.uri}}
            style={clampImageSize(picture.width, picture.height, room.width, room.height)}
            onError={onError}
            onLoad={onLoad}
          />
        </ZoomableBox>
      )}
    </Box>
  )
}
