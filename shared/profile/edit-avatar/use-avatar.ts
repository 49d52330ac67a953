import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {useWindowDimensions} from 'react-native'
import type {ZoomReport} from '@/common-adapters/zoomable/zoom'
import type {AvatarCrop} from '@/constants/protocol/calls/profile'
import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {isCutOff, toRPCError} from '@/engine/errors'
import type {PickedItem} from '@/platform/types'
import {globalMargins} from '@/styles'
import type {Action} from '@/util/action'
import {launchImageLibraryAsync, parseUri} from '@/util/media-pickers'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'

/** What shows in a square of this side, in the picture's own pixels. */
const cropOf = (image: PickedItem, {height, width, x, y}: ZoomReport, side: number): AvatarCrop => {
  const across = image.width / width
  const down = image.height / height
  return {
    x0: Math.round(across * x),
    x1: Math.round(across * (x + side)),
    y0: Math.round(down * y),
    y1: Math.round(down * (y + side)),
  }
}

const uploadErrorText = (error: Error) => {
  const {code, desc} = toRPCError(error)
  if (code === StatusCode.scgeneric) return desc
  return isCutOff(error)
    ? 'Connection lost. Please check your network and try again.'
    : 'This image format is not supported.'
}

interface Options {
  createSave: (picture: {crop?: AvatarCrop; filename: string}) => Action
  image?: PickedItem
  /** The page has a point without a picture, too. Otherwise it asks for one at once, and closes without. */
  isOptional?: boolean
  onSaved?: () => void
}

/** Picking a picture, placing it and saving it. */
export const useAvatar = ({createSave, image: given, isOptional, onSaved}: Options) => {
  const {close} = useNavigate()
  const side = Math.min(useWindowDimensions().width - 2 * globalMargins.medium, 320)
  const [image, setImage] = useState(given)
  const zoom = useRef<ZoomReport>(undefined)
  const picking = useCall(async () => {
    const [picked] = (await launchImageLibraryAsync('photo')).assets
    if (picked) setImage(picked)
    else if (!image && !isOptional) close()
  })
  const saving = useCall(
    (picked: PickedItem) => {
      const crop = zoom.current?.width && picked.width ? cropOf(picked, zoom.current, side) : undefined
      return createSave({crop, filename: parseUri(picked)})
    },
    {onSuccess: onSaved}
  )
  const onPick = () => picking.submit()
  const onOpen = useEffectEvent(() => {
    if (!image && !isOptional) onPick()
  })
  useEffect(() => onOpen(), [])

  const onZoom = (report: ZoomReport) => {
    zoom.current = report
  }
  return {
    area: {image, onPick, onZoom, side},
    button: {disabled: !image, onClick: () => image && saving.submit(image), waiting: saving.waiting},
    error: saving.error ? uploadErrorText(saving.error) : picking.error?.message,
  }
}
