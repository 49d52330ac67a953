import {useState} from 'react'
import {
  Animation,
  Box,
  Box2,
  FastImage,
  Icon,
  LoadingLine,
  ProgressBar,
  ProgressIndicator,
  SaveIndicator,
  Text,
  useTimeout,
} from '@/common-adapters'
import type {AnimationType} from '@/common-adapters/animation'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {Sample} from '../sample'
import type {Section} from '../sections'

const statuses = [
  'Encrypting',
  'Sending',
  'Sent',
  'Error',
  'EncryptingExploding',
  'SendingExploding',
] as const

const Playing = ({size, type}: {size: number; type: AnimationType}) => (
  <Animation animationType={type} style={{height: size, width: size}} />
)

const Steps = () => {
  const [ratio, setRatio] = useState(0.3)
  return (
    <Box2 direction="horizontal" gap="small">
      <ProgressBar ratio={ratio} style={{width: 200}} />
      <Icon hint="More" type="iconfont-add" onClick={() => setRatio((ratio + 0.2) % 1.2)} />
    </Box2>
  )
}

const Saving = () => {
  const [saving, setSaving] = useState(false)
  const [failed, setFailed] = useState(false)
  const finish = useTimeout(() => setSaving(false), 600)
  const save = (fails: boolean) => {
    setFailed(fails)
    setSaving(true)
    finish()
  }
  return (
    <Box2 direction="horizontal" gap="small">
      <Text type="BodyPrimaryLink" onClick={() => save(false)}>
        Save
      </Text>
      <Text type="BodyPrimaryLink" onClick={() => save(true)}>
        Fail to
      </Text>
      <SaveIndicator failed={failed} minSavingTimeMs={300} savedTimeoutMs={2500} saving={saving} />
    </Box2>
  )
}

const Samples = () => {
  const styles = useStyles()
  return (
    <>
      <Sample title="Spinners, typing">
        <Box2 direction="horizontal" gap="small">
          <Playing size={48} type="spinner" />
          <Playing size={32} type="spinner" />
          <Playing size={16} type="spinner" />
          <Box style={styles.coloured}>
            <Playing size={32} type="spinnerWhite" />
          </Box>
          <Playing size={16} type="typing" />
        </Box2>
      </Sample>
      {(['messageStatus', 'darkMessageStatus'] as const).map(prefix => (
        <Sample key={prefix} title={`${prefix}: ${statuses.join(', ')}`}>
          <Box2 direction="horizontal" gap="xsmall" style={styles.wrap}>
            {statuses.map(status => (
              <Playing key={status} size={20} type={`${prefix}${status}`} />
            ))}
            {statuses.map(status => (
              <Playing key={status} size={32} type={`${prefix}${status}`} />
            ))}
          </Box2>
        </Sample>
      ))}
      <Sample title="Progress">
        <Box2 direction="horizontal" gap="small">
          <ProgressIndicator type="Small" />
          <ProgressIndicator type="Large" />
          <Box style={styles.coloured}>
            <ProgressIndicator white />
          </Box>
        </Box2>
        <Steps />
      </Sample>
      <Sample title="A setting that is saved">
        <Saving />
      </Sample>
      <Sample title="A line, after a second">
        <Box style={styles.page}>
          <LoadingLine />
          <Text type="BodySmall">Messages</Text>
        </Box>
      </Sample>
      <Sample title="A picture that doesn't come">
        <Box style={styles.picture}>
          <FastImage
            showLoadingStateUntilLoaded
            source={{uri: 'http://localhost:1999/never.png'}}
            style={styles.picture}
          />
        </Box>
      </Sample>
    </>
  )
}

const useStyles = styleSheetCreate(colors => ({
  coloured: {backgroundColor: colors.blueDark, borderRadius, padding: globalMargins.xtiny},
  page: {backgroundColor: colors.blueGrey, padding: globalMargins.small, width: '100%'},
  picture: {backgroundColor: colors.blackOrBlack, borderRadius, height: 120, width: 200},
  wrap: {flexWrap: 'wrap'},
}))

export default {Samples, title: 'Loading'} satisfies Section
