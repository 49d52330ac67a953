import {useState} from 'react'
import {
  BackLock,
  Banner,
  BannerParagraph,
  Box2,
  Button,
  ErrorBanner,
  Icon,
  Modal,
  PlainInput,
  ProgressIndicator,
  Text,
  useLock,
} from '@/common-adapters'
import {createSubmitTextCode} from '@/constants/actions/provision'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate, useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useNavigate} from '@/util/use-navigate'
import {useQuestion} from '../use-question'
import {ReadyToAuthorize, WhereToGo} from './instructions'
import {QrImage} from './qr-image'
import {QRScan} from './qr-scan'
import {Troubleshooting} from './troubleshooting'

/** Two devices exchange a secret here: either one reads the other's, with the camera or from the user's hand. */
export const CodePage = () => {
  const {close} = useNavigate()
  const styles = useStyles()
  const colors = useColors()
  const isNew = useSelector(({config}) => config.deviceName === '')
  const isOtherPhone = useSelector(({provision}) => provision.codePageOtherDevice.type === 'mobile')
  const phrase = useSelector(({provision}) => provision.codePageIncomingTextCode.stringValue())
  const {answer, error, waiting} = useQuestion()
  // Once the secret has been exchanged, the new device joins, whoever looks on.
  const isShut = useLock(waiting)
  const [isQR, setIsQR] = useState(true)
  const [code, setCode] = useState('')
  const [troubleshooting, setTroubleshooting] = useState(false)
  if (troubleshooting)
    return <Troubleshooting mode={isQR ? 'QR' : 'text'} onCancel={() => setTroubleshooting(false)} />

  // Between two phones the new one types; everybody else has the better keyboard on the other side.
  const isTypist = isNew && isOtherPhone
  const submit = (text: string) => text && answer(createSubmitTextCode({phrase: new HiddenString(text)}))
  const ground = {backgroundColor: isQR ? colors.blueLight : colors.green}

  const qr = (
    <Box2 alignItems="center" direction={isNew ? 'vertical' : 'verticalReverse'} style={styles.qr}>
      <Box2 direction="vertical" style={styles.quietZone}>
        {phrase !== '' && <QrImage code={phrase} />}
      </Box2>
      <QRScan waiting={waiting} onScan={submit} />
    </Box2>
  )
  const text = isTypist ? (
    <Box2 fullWidth direction="vertical" style={styles.field}>
      <PlainInput
        autoFocus
        multiline
        padding="small"
        placeholder="Type the 9-word secret code"
        rowsMin={3}
        style={styles.typed}
        textType="Terminal"
        value={code}
        onChangeText={setCode}
        onEnterKeyDown={() => submit(code)}
      />
    </Box2>
  ) : (
    <Box2 centerChildren fullWidth direction="vertical" gap="small" style={styles.shown}>
      <Text center style={styles.phrase} type="Terminal">
        {phrase}
      </Text>
      {waiting && <ProgressIndicator white />}
    </Box2>
  )
  const resolve = () => setTroubleshooting(true)
  return (
    <Box2 direction="vertical" style={[styles.page, ground]}>
      <Box2
        direction="vertical"
        pointerEvents="none"
        style={[styles.illustration, isNew ? styles.atRight : styles.atLeft]}
      >
        <Icon type={isQR ? 'illustration-bg-provisioning-blue' : 'illustration-bg-provisioning-green'} />
      </Box2>
      <Modal
        banners={<ErrorBanner error={error} />}
        header={{
          hideBorder: true,
          leftButton: isShut ? (
            <BackLock />
          ) : (
            <Text standsAlone style={styles.white} type="BodyBig" onClick={close}>
              {isNew && !waiting ? 'Cancel' : 'Back'}
            </Text>
          ),
          style: ground,
        }}
        scrollViewContainerStyle={styles.content}
      >
        {isNew ? <WhereToGo /> : <ReadyToAuthorize />}
        {isQR ? qr : text}
        {!isQR && isTypist && (
          <Box2 fullWidth direction="horizontal">
            <Button
              fullWidth
              backgroundColor="green"
              disabled={!code}
              label="Continue"
              waiting={waiting}
              onClick={() => submit(code)}
            />
          </Box2>
        )}
        <Text standsAlone underline style={styles.white} type="BodySemibold" onClick={() => setIsQR(!isQR)}>
          {isQR ? 'Type secret instead' : 'Scan QR instead'}
        </Text>
      </Modal>
      {isTypist && (
        <Banner color="yellow" onClick={resolve}>
          <BannerParagraph
            bannerColor="yellow"
            content={['Are you on that phone now? ', {onClick: resolve, text: 'Resolve'}]}
          />
        </Banner>
      )}
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  atLeft: {left: -230},
  atRight: {right: -230},
  content: {
    alignItems: 'center',
    gap: globalMargins.medium,
    justifyContent: 'center',
    padding: globalMargins.small,
  },
  field: {backgroundColor: colors.white, borderRadius},
  illustration: {bottom: 0, justifyContent: 'center', opacity: 0.35, position: 'absolute', top: 0},
  page: {flex: 1, overflow: 'hidden'},
  phrase: {...globalStyles.fontTerminalSemibold, color: colors.greenLight, fontSize: 16},
  qr: {backgroundColor: colors.whiteOrWhite, minWidth: 160},
  quietZone: {padding: 14},
  shown: {backgroundColor: colors.greenDark, borderRadius, padding: globalMargins.medium},
  typed: {...globalStyles.fontTerminalSemibold, color: colors.greenDarkOrGreen, fontSize: 16},
  white: {color: colors.whiteOrWhite},
}))
