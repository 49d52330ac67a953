/*
 * Lets the user pick a picture, zoom and move it in a square frame, and save the visible part. The
 * frame's latest zoom report lives in a ref, as drawing doesn't depend on it; on saving it is
 * turned into a crop in the picture's own pixels. The same screen serves the team wizard, which
 * gets the file and crop to keep, and an existing team, whose upload goes by name.
 */
import {useRef, useState} from 'react'
import {Image, useWindowDimensions} from 'react-native'
import {Button, ClickableBox, Icon, Text, ZoomableBox} from '@/common-adapters'
import type {ZoomReport} from '@/common-adapters/zoomable/zoom'
import {createSetTeamWizardAvatar, createUploadTeamAvatar} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getTeamMeta} from '@/constants/teams/selectors'
import type {PickedItem} from '@/platform/types'
import {globalMargins, globalStyles, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {launchImageLibraryAsync, parseUri} from '@/util/media-pickers'
import {useCall} from '@/util/use-call'
import {Step} from '../common/step'

/** What shows in a square of this side, in the picture's own pixels. */
const cropOf = (image: PickedItem, {height, width, x, y}: ZoomReport, side: number) => {
  // Picture pixels for each point on screen. A 2000×1000 picture shown at 640×320 gives 3.125 both
  // ways, so x 160, y 0 and side 320 become x0 500, x1 1500, y0 0 and y1 1000.
  const across = image.width / width
  const down = image.height / height
  return {
    x0: Math.round(across * x),
    x1: Math.round(across * (x + side)),
    y0: Math.round(down * y),
    y1: Math.round(down * (y + side)),
  }
}

type Props = OfTeam & ScreenProps<'profileEditAvatar'>['route']['params']

/** Places a picture as a team's avatar, or as that of the team being made. */
export const TeamAvatarUpload = ({image: given, sendChatNotification = false, teamID, wizard}: Props) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const {teamname} = useSelector(state => getTeamMeta(state, teamID))
  const side = Math.min(useWindowDimensions().width - 2 * globalMargins.large, 320)
  const [image, setImage] = useState(given)
  const zoom = useRef<ZoomReport>(undefined)
  // A picker closed without a choice leaves the present picture and its zoom. A new picture drops
  // the old report, which would give it the wrong crop.
  const picking = useCall(async () => {
    const [picked] = (await launchImageLibraryAsync('photo')).assets
    if (!picked) return
    zoom.current = undefined
    setImage(picked)
  })
  const saving = useCall((picked: PickedItem) => {
    const filename = parseUri(picked)
    // Without a report, or with a width of 0 in the report or the picture, no crop is sent.
    const crop = zoom.current?.width && picked.width ? cropOf(picked, zoom.current, side) : undefined
    return wizard
      ? createSetTeamWizardAvatar({crop: crop && {crop}, filename})
      : createUploadTeamAvatar({crop, filename, sendChatNotification, teamname})
  })
  const pick = () => picking.submit()
  const frame = {
    alignSelf: 'center',
    backgroundColor: colors.black_05,
    borderRadius: 32,
    height: side,
    width: side,
  } as const
  // The shorter side fills the frame and the longer one sticks out: at a side of 320, a ratio of 2
  // draws 640×320 and 0.5 draws 320×640. An unknown height counts as square.
  const ratio = image?.height ? image.width / image.height : 1
  return (
    <Step
      button={{
        disabled: !image,
        label: wizard ? 'Continue' : 'Save',
        onClick: () => image && saving.submit(image),
        waiting: saving.waiting,
      }}
      error={saving.error ?? picking.error}
      right={
        wizard && (
          <Text type="BodyBigLink" onClick={() => dispatch(createSetTeamWizardAvatar())}>
            Skip
          </Text>
        )
      }
      teamID={teamID}
      title={wizard ? 'Upload avatar' : 'Change avatar'}
    >
      {image ? (
        <ZoomableBox
          key={image.uri}
          maxZoom={10}
          style={frame}
          onZoom={report => {
            zoom.current = report
          }}
        >
          <Image
            source={{uri: image.uri}}
            style={{height: side * Math.max(1, 1 / ratio), width: side * Math.max(1, ratio)}}
          />
        </ZoomableBox>
      ) : (
        <ClickableBox style={[frame, globalStyles.flexBoxCenter]} onClick={pick}>
          <Icon color={colors.black_20} fontSize={48} type="iconfont-camera" />
        </ClickableBox>
      )}
      <Button label={image ? 'Pick a new avatar' : 'Pick an avatar'} mode="Secondary" onClick={pick} />
    </Step>
  )
}
