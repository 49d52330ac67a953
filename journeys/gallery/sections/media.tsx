import {NavigationContainer} from '@react-navigation/native'
import {useState} from 'react'
import {Box, Button, Image, QRScanner, Text, Video, WebView} from '@/common-adapters'
import {styleSheetCreate} from '@/styles'
import {launchImageLibraryAsync, parseUri} from '@/util/media-pickers'
import {Sample} from '../sample'
import type {Section} from '../sections'

const page = URL.createObjectURL(
  new Blob(
    ['<h3>A page of its own</h3><p>Its <a href="https://example.org/">links</a> open outside the app.</p>'],
    {type: 'text/html'}
  )
)

const Samples = () => {
  const styles = useStyles()
  return (
    <>
      <Sample title="A video or a picture of yours">
        <Picked />
      </Sample>
      <Sample title="A video from elsewhere isn't played">
        <Box style={styles.frame}>
          <Video url="https://example.org/video.mp4" />
        </Box>
      </Sample>
      <Sample title="A web page">
        <Box style={styles.frame}>
          <NavigationContainer>
            <WebView pinnedURLMode css="body {font-family: sans-serif; background: #fff}" url={page} />
          </NavigationContainer>
        </Box>
      </Sample>
      <Sample title="A code in front of the camera: simulatedPhone.showBarcode('some text')">
        <Scanned />
      </Sample>
    </>
  )
}

const Picked = () => {
  const styles = useStyles()
  const [picked, setPicked] = useState({height: 0, uri: '', width: 0})
  const pick = async () => {
    const [item] = (await launchImageLibraryAsync('mixed')).assets
    if (item) setPicked(item)
  }
  return (
    <>
      <Button small label="Pick one" onClick={pick} />
      {picked.uri !== '' && (
        <Box style={styles.frame}>
          {picked.width > 0 ? (
            <Image src={parseUri(picked)} style={styles.picture} />
          ) : (
            <Video allowFile muted url={parseUri(picked)} />
          )}
        </Box>
      )}
    </>
  )
}

const Scanned = () => {
  const styles = useStyles()
  const [code, setCode] = useState('nothing yet')
  return (
    <>
      <QRScanner
        notAuthorizedView={<Text type="Body">You need to allow access to the camera.</Text>}
        style={styles.frame}
        onBarCodeRead={setCode}
      />
      <Text type="BodySmall">{`Scanned: ${code}`}</Text>
    </>
  )
}

const useStyles = styleSheetCreate(() => ({frame: {height: 200}, picture: {height: '100%'}}))

export default {Samples, title: 'Media'} satisfies Section
