/*
 * Draws a map picture with a spinner or an error text over it and a banner along its top. The
 * picture's own callbacks move `stage`, and the parent hears of a success through `onLoad`.
 */
import {useState} from 'react'
import {Banner, BannerParagraph, Box2, FastImage, ProgressIndicator, Text} from '@/common-adapters'
import {docsHost} from '@/constants/web-links'
import {globalStyles, styleSheetCreate} from '@/styles'
import openURL from '@/util/open-url'

interface Props {
  /** Empty while no position is known. */
  mapSrc: string
  onLoad?: () => void
}

/** Fills its parent with a map that the service draws. */
export const LocationMap = ({mapSrc, onLoad}: Props) => {
  const styles = useStyles()
  // A new `mapSrc` doesn't set this back to "loading", so a map that follows the user's position
  // changes without a spinner each time. A picture that loads after a failure takes the error text
  // away again.
  const [stage, setStage] = useState<'failed' | 'loaded' | 'loading'>('loading')
  // The banner uses the same handler as the link inside it, so a tap beside the words opens the
  // page too.
  const learnMore = {onClick: () => openURL(`https://${docsHost}/docs/chat/location`), text: 'Learn more'}
  return (
    <Box2 centerChildren direction="vertical" style={globalStyles.flexOne}>
      <FastImage
        resizeMode="cover"
        source={{uri: mapSrc}}
        style={globalStyles.fillAbsolute}
        onError={() => setStage('failed')}
        onLoad={() => {
          setStage('loaded')
          onLoad?.()
        }}
      />
      {stage === 'loading' && <ProgressIndicator />}
      {stage === 'failed' && <Text type="BodySmallError">Couldn't load the map.</Text>}
      <Banner color="white" style={styles.banner} onClick={learnMore.onClick}>
        <BannerParagraph bannerColor="white" content={['Your location is protected. ', learnMore]} />
      </Banner>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  banner: {
    borderBottomColor: colors.black_10,
    borderBottomWidth: 1,
    left: 0,
    position: 'absolute',
    right: 0,
    top: 0,
  },
}))
