import {type ReactNode, useEffect} from 'react'
import {Banner, Box, Box2, ConnectedUsernames, Modal, Text} from '@/common-adapters'
import {CancelLink} from '@/common-adapters/modal/header'
import {createWotVouchSetError} from '@/constants/actions/profile'
import {createClearModals} from '@/constants/actions/route-tree'
import type {WotVerificationType} from '@/constants/profile'
import type {SiteIcons} from '@/constants/protocol/calls/tracking'
import {type ColorName, globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {ThemedSiteIcon} from '../site-icon'

export const verificationsOf = (
  name: string
): Record<WotVerificationType, {color: ColorName; text: string}> => ({
  audio: {color: 'blueLight', text: `${name} told me their username over audio`},
  familiar: {color: 'yellow', text: 'We are longtime Zarnith friends'},
  in_person: {color: 'greenDark', text: `${name} told me their username in person`},
  none: {color: 'white', text: 'Unknown verification type: none'},
  other: {color: 'yellowDark', text: 'Other'},
  other_chat: {color: 'yellow', text: `${name} texted me their username`},
  proofs: {color: 'blueLight', text: `I know one of ${name}'s proofs`},
  video: {color: 'green', text: `${name} told me their username over video`},
})

interface ModalProps {
  children: ReactNode
  /** Shown unless the last call has left an error. */
  error?: string | false
  footer: ReactNode
  onBack?: () => void
  title?: string
}

export const WotModal = ({children, error, footer, onBack, title = 'Web of Trust'}: ModalProps) => {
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
    <Text type="BodyBigLink" onClick={onBack}>
      Back
    </Text>
  ) : (
    <CancelLink onClick={() => dispatch(createClearModals())} />
  )
  return (
    <Modal
      banners={!!shown && <Banner color="red">{shown}</Banner>}
      footer={{content: footer}}
      header={{leftButton, title}}
    >
      <Box style={styles.body}>{children}</Box>
    </Modal>
  )
}

export const Heading = ({after, before, username}: {after: string; before: string; username: string}) => (
  <Text type="BodySemibold">
    {before} <ConnectedUsernames colorBroken colorFollowing inline type="BodyBold" usernames={username} />{' '}
    {after}
  </Text>
)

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

const useStyles = styleSheetCreate(() => ({
  barred: {borderLeftWidth: 6, gap: globalMargins.tiny, paddingLeft: globalMargins.xsmall},
  body: {gap: globalMargins.xsmall, padding: globalMargins.small, width: '100%'},
}))
