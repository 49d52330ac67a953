import {Fragment, useEffect, useEffectEvent} from 'react'
import {Box, Box2, Button, Icon, ScrollView, Text} from '@/common-adapters'
import {createUpdateCategory} from '@/constants/actions/brenik'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import type {Action} from '@/util/action'
import {useDispatch, useSelector} from '@/util/container'
import openURL from '@/util/open-url'
import {useSameUser} from '@/util/use-same-user'
import {Buttons} from '../layout'
import {type Feature, releases} from './releases'
import {anyVersionsUnseen, currentVersion, hasSeen} from './versions'

/** The notes count as read once the user leaves them. */
export const WhatsNewContainer = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const lastSeen = useSelector(({config}) => config.whatsNewLastSeenVersion)
  const markSeen = () => {
    if (anyVersionsUnseen(lastSeen))
      dispatch(createUpdateCategory({body: currentVersion, category: 'whatsNewLastSeenVersion'}))
  }
  const isSameUser = useSameUser()
  const onLeave = useEffectEvent(() => {
    // A change of accounts leaves them for the next user to read.
    if (isSameUser()) markSeen()
  })
  useEffect(() => () => onLeave(), [])
  const go = (action: Action) => {
    dispatch(action)
    if (action.type === 'route-tree:navigateAppend') markSeen()
  }
  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.panel}>
      {releases.map(({features, title, version}) => (
        <Fragment key={version}>
          {title && (
            <Text style={styles.title} type="BodySmallSemibold">
              {title}
            </Text>
          )}
          {features.map((feature, index) => (
            <NewFeature key={index} {...feature} seen={hasSeen(lastSeen, version)} onGo={go} />
          ))}
        </Fragment>
      ))}
    </ScrollView>
  )
}

interface NewFeatureProps extends Feature {
  onGo: (action: Action) => void
  seen: boolean
}

const NewFeature = ({content, image, onGo, primary, secondary, seen, unwrapped}: NewFeatureProps) => {
  const styles = useStyles()
  return (
    <Box2 alignItems="flex-start" direction="horizontal" gap="tiny">
      {!seen && <Box accessible aria-label="New" role="img" style={styles.dot} />}
      <Box2 direction="vertical" gap="tiny" style={styles.card}>
        {unwrapped ? content : <Text type="BodySmall">{content}</Text>}
        {image && <Icon style={styles.image} type={image} />}
        {(primary || secondary) && (
          <Buttons>
            {primary && <Button small label={primary.label} onClick={() => onGo(primary.action)} />}
            {secondary && (
              <Button small label={secondary.label} mode="Secondary" onClick={() => openURL(secondary.url)} />
            )}
          </Buttons>
        )}
      </Box2>
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  card: {backgroundColor: colors.white, borderRadius, flex: 1, padding: globalMargins.xsmall},
  content: {gap: globalMargins.tiny, padding: globalMargins.small},
  dot: {backgroundColor: colors.blue, borderRadius: 4, height: 8, marginTop: 18, width: 8},
  image: {alignSelf: 'center', maxHeight: 150, maxWidth: '100%', resizeMode: 'contain'},
  panel: {backgroundColor: colors.blueGrey, flex: 1},
  title: {marginTop: globalMargins.tiny},
}))
