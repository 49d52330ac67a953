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

interface Props {
  /** For those who can't see it. */
  name: string
  onError: () => void
  onLoad: () => void
  /** Stands in when the picture itself can't be read. */
  preview: Picture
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
    NativeImage.getSize(
      source,
      (width, height) => setPicture({height, uri: source, width}),
      () => fallBack()
    )
  }, [source])
  return (
    <Box style={globalStyles.flexOne} onLayout={({nativeEvent}) => setRoom(nativeEvent.layout)}>
      {picture && (
        <ZoomableBox maxZoom={10} style={globalStyles.flexOne}>
          {/* The cached image keeps no more pixels than it shows, which would blur the zoom. */}
          <NativeImage
            aria-label={name}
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
