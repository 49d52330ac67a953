/*
 * Keeps the state behind an avatar page: the picture, its latest zoom, and the calls that pick and
 * save. The picture goes out in area, and zoom reports come back through onZoom into a ref. Saving
 * turns the last report into a crop and hands it to the caller's createSave.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {useWindowDimensions} from 'react-native'
import type {ZoomReport} from '@/common-adapters/media/zoomable/zoom'
import type {AvatarCrop} from '@/constants/protocol/calls/profile'
import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {isCutOff, toRPCError} from '@/engine/errors'
import type {PickedItem} from '@/platform/types'
import {globalMargins} from '@/styles'
import type {Action} from '@/util/action'
import {launchImageLibraryAsync, parseUri} from '@/util/media-pickers'
import {useCall} from '@/util/use-call'
import {useNavigate} from '@/util/use-navigate'
import {cropOf, zoomOf} from './crop'

const uploadErrorText = (error: Error) => {
  const {code, desc} = toRPCError(error)
  // A generic error brings its own description, while the other codes get one of the two fixed
  // texts.
  if (code === StatusCode.scgeneric) return desc
  return isCutOff(error)
    ? 'Connection lost. Please check your network and try again.'
    : 'This image format is not supported.'
}

interface Options {
  createSave: (picture: {crop?: AvatarCrop; filename: string}, image: PickedItem) => Action
  /** How the given picture was placed before. */
  crop?: AvatarCrop
  image?: PickedItem
  /** The page has a point without a picture, too. Otherwise it asks for one at once, and closes without. */
  isOptional?: boolean
  onSaved?: () => void
}

/** Picking a picture, placing it and saving it. */
export const useAvatar = ({createSave, crop, image: given, isOptional, onSaved}: Options) => {
  const {close} = useNavigate()
  // At most 320 points, and less on narrow screens to leave a margin on both sides. Showing,
  // cropping and restoring must all use this same side.
  const side = Math.min(useWindowDimensions().width - 2 * globalMargins.medium, 320)
  const [image, setImage] = useState(given)
  // A ref, because a new report needs no render and is read on saving. Until the first one
  // arrives, the save goes out without a crop.
  const zoom = useRef<ZoomReport>(undefined)
  const picking = useCall(async () => {
    const [picked] = (await launchImageLibraryAsync('photo')).assets
    // Picking nothing keeps an earlier picture.
    if (picked) setImage(picked)
    else if (!image && !isOptional) close()
  })
  const saving = useCall(
    (picked: PickedItem) =>
      createSave(
        {crop: zoom.current && cropOf(picked, zoom.current, side), filename: parseUri(picked)},
        picked
      ),
    {onSuccess: onSaved}
  )
  const onPick = () => picking.submit()
  // An effect event reads the current values without being a dependency, so the effect can run on
  // mounting alone.
  const onOpen = useEffectEvent(() => {
    if (!image && !isOptional) onPick()
  })
  useEffect(() => onOpen(), [])

  const onZoom = (report: ZoomReport) => {
    zoom.current = report
  }
  // The former crop fits the given picture only, so firstZoom is dropped once another is picked.
  // For example, 2000 by 1000 pixels cropped to x 400 to 1400 in a side of 320 open at scale 1,
  // moved by 32 points.
  return {
    area: {
      firstZoom: crop && image && image === given ? zoomOf(image, crop, side) : undefined,
      image,
      onPick,
      onZoom,
      side,
    },
    button: {disabled: !image, onClick: () => image && saving.submit(image), waiting: saving.waiting},
    error: saving.error ? uploadErrorText(saving.error) : picking.error?.message,
  }
}
