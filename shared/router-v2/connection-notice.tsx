/*
 * Shows an alert over the screens while whyUnusable gives a reason, together with that reason and
 * a button that starts the handshake again. It appears after a delay, so short losses pass without
 * it.
 */
import {Box2, Button, DelayedMounting, Text} from '@/common-adapters'
import {createStartHandshake} from '@/constants/actions/config'
import {whyUnusable} from '@/login/loading'
import {borderRadius, globalMargins, globalStyles, stackHeaderHeight, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

/** The screens stay when the service goes, so somebody has to say that nothing will happen in them. */
export const ConnectionNotice = () => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // Selecting just the reason spares a render on changes of config that leave it the same.
  const reason = useSelector(({config}) => whyUnusable(config))
  // Without a reason the delay is unmounted too, so its time starts over with the next loss. One
  // that ends after 400 ms shows nothing.
  return (
    reason && (
      // Most losses are over before anybody notices.
      <DelayedMounting delay={1000}>
        <Box2 direction="horizontal" gap="small" role="alert" style={styles.notice}>
          <Box2 direction="vertical" style={globalStyles.flexOne}>
            <Text style={styles.text} type="BodySmallSemibold">
              We can't reach our services.
            </Text>
            <Text style={styles.text} type="BodyTiny">{`(${reason})`}</Text>
          </Box2>
          <Button small label="Reload" type="Dim" onClick={() => dispatch(createStartHandshake())} />
        </Box2>
      </DelayedMounting>
    )
  )
}

/**
 * The absolute position keeps the notice from moving the screens, and the top offset leaves the
 * stack header uncovered.
 */
const useStyles = styleSheetCreate(colors => ({
  notice: {
    backgroundColor: colors.greyDarkest,
    borderRadius,
    left: globalMargins.tiny,
    padding: globalMargins.xsmall,
    position: 'absolute',
    right: globalMargins.tiny,
    top: stackHeaderHeight + globalMargins.tiny,
  },
  text: {color: colors.white},
}))
