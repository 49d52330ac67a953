import {type ReactNode, useEffect} from 'react'
import {
  Avatar,
  Box,
  Box2,
  CancelLink,
  ConnectedUsernames,
  ErrorBanner,
  HeaderLink,
  Icon,
  Modal,
  Text,
} from '@/common-adapters'
import {createWotVouchSetError} from '@/constants/actions/profile'
import {createClearModals} from '@/constants/actions/route-tree'
import type {WotVerificationType} from '@/constants/profile'
import type {SiteIcons} from '@/constants/protocol/calls/tracking'
import {type ColorName, globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {ThemedSiteIcon} from '../site-icon'

const verificationsOf = (
  name: string
): Record<WotVerificationType, {color: ColorName; stressed?: string; text: string}> => ({
  audio: {color: 'blueLight', text: `${name} told me their username over audio`},
  familiar: {color: 'yellow', text: 'We are longtime Zarnith friends'},
  in_person: {color: 'greenDark', stressed: 'in person', text: `${name} told me their username `},
  none: {color: 'white', text: 'Unknown verification type: none'},
  other: {color: 'yellowDark', text: 'Other'},
  other_chat: {color: 'yellow', text: `${name} texted me their username`},
  proofs: {color: 'blueLight', text: `I know one of ${name}'s proofs`},
  video: {color: 'turquoise', text: `${name} told me their username over video`},
})

interface ModalProps {
  children: ReactNode
  /** Shown unless the last call has left an error. */
  error?: string | false
  footer: ReactNode
  onBack?: () => void
  /** In place of the questions' title and picture. */
  title?: string
}

export const WotModal = ({children, error, footer, onBack, title}: ModalProps) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  const shown = useSelector(({profile}) => profile.wotAuthorError) || error
  useEffect(
    () => () => {
      dispatch(createWotVouchSetError({error: ''}))
    },
    [dispatch]
  )
  const leftButton = onBack ? (
    <HeaderLink label="Back" onClick={onBack} />
  ) : (
    <CancelLink onClick={() => dispatch(createClearModals())} />
  )
  return (
    <Modal
      banners={<ErrorBanner error={shown} />}
      footer={{content: footer}}
      header={{leftButton, title: title ?? 'Web of Trust'}}
    >
      {!title && (
        <Box style={styles.band}>
          <Icon type="icon-illustration-wot-460-96" />
        </Box>
      )}
      <Box style={styles.body}>{children}</Box>
    </Modal>
  )
}

export const Heading = ({after, before, username}: {after: string; before: string; username: string}) => {
  const styles = useStyles()
  return (
    <Box style={styles.heading}>
      <Avatar size={48} username={username} />
      <Text style={styles.words} type="BodySemibold">
        {before} <ConnectedUsernames colorBroken colorFollowing inline type="BodyBold" usernames={username} />{' '}
        {after}
      </Text>
    </Box>
  )
}

export const verificationColor = (type: WotVerificationType) => verificationsOf('')[type].color

/** How somebody knows that the account with this name is the person's. */
export const Verification = ({name, type}: {name: string; type: WotVerificationType}) => {
  const styles = useStyles()
  const {stressed, text} = verificationsOf(name)[type]
  return (
    <Text style={styles.words} type="Body">
      {text}
      {stressed && <Text type="BodyBold">{stressed}</Text>}
    </Text>
  )
}

export const Barred = ({children, color}: {children: ReactNode; color: ColorName}) => {
  const colors = useColors()
  const styles = useStyles()
  return <Box style={[styles.barred, {borderLeftColor: colors[color]}]}>{children}</Box>
}

export const ProofSingle = ({proof}: {proof: SiteIcons & {type: string; value: string}}) => (
  <Box2 alignItems="center" direction="horizontal" gap="tiny">
    <ThemedSiteIcon icons={proof} />
    <Text lineClamp={1} type="Body">{`${proof.value}@${proof.type}`}</Text>
  </Box2>
)

const useStyles = styleSheetCreate(colors => ({
  band: {
    alignItems: 'center',
    alignSelf: 'stretch',
    backgroundColor: colors.green,
    height: 96,
    overflow: 'hidden',
  },
  heading: {alignItems: 'center', flexDirection: 'row', gap: globalMargins.xsmall},
  words: {flexShrink: 1},
  barred: {borderLeftWidth: 6, gap: globalMargins.tiny, paddingLeft: globalMargins.xsmall},
  body: {gap: globalMargins.xsmall, padding: globalMargins.small, width: '100%'},
}))
