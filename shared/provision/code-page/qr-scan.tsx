import {Box, Box2, Icon, ProgressIndicator, QRScanner, Text} from '@/common-adapters'
import {createOpenAppSettings} from '@/constants/actions/config'
import {globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useDispatch} from '@/util/container'

const QRScanNotAuthorized = () => {
  const styles = useStyles()
  const colors = useColors()
  const dispatch = useDispatch()
  return (
    <Box2 centerChildren direction="vertical" gap="tiny" style={styles.refused}>
      <Icon color={colors.whiteOrWhite_75} type="iconfont-camera" />
      <Text center style={styles.dim} type="BodyTiny">
        You need to allow access to the camera.
      </Text>
      <Text
        center
        underline
        style={styles.dim}
        type="BodyTiny"
        onClick={() => dispatch(createOpenAppSettings())}
      >
        Open settings
      </Text>
    </Box2>
  )
}

const corners = [
  {borderLeftWidth: 4, borderTopWidth: 4, left: 5, top: 5},
  {borderRightWidth: 4, borderTopWidth: 4, right: 5, top: 5},
  {borderBottomWidth: 4, borderLeftWidth: 4, bottom: 5, left: 5},
  {borderBottomWidth: 4, borderRightWidth: 4, bottom: 5, right: 5},
]

/** A scanner reads one code, so each wait ends with a fresh one. */
export const QRScan = ({onScan, waiting}: {onScan: (text: string) => void; waiting: boolean}) => {
  const styles = useStyles()
  return (
    <Box style={styles.box}>
      {waiting ? (
        <ProgressIndicator white type="Large" />
      ) : (
        <>
          <QRScanner
            notAuthorizedView={<QRScanNotAuthorized />}
            style={styles.camera}
            onBarCodeRead={onScan}
          />
          {corners.map((corner, index) => (
            <Box key={index} style={[styles.corner, corner]} />
          ))}
        </>
      )}
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  box: {
    alignItems: 'center',
    alignSelf: 'stretch',
    backgroundColor: colors.blackOrBlack,
    height: 160,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  camera: {...globalStyles.fillAbsolute, backgroundColor: colors.transparent},
  corner: {borderColor: colors.blue, height: 22, pointerEvents: 'none', position: 'absolute', width: 22},
  dim: {color: colors.whiteOrWhite_75},
  refused: {padding: globalMargins.small},
}))
