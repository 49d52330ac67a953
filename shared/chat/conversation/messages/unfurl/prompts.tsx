/*
 * Draws a card of answers for each domain that the store still holds open for one text message,
 * and dispatches the answer that the user taps. The list reads the message from context, and every
 * card gets a callback that adds its own domain to the answer. No card keeps state or hides
 * itself: it goes once its domain is no longer in unfurlPromptMap.
 */
import type {StyleProp, ViewStyle} from 'react-native'
import {Box2, Icon, Text, useTapPause} from '@/common-adapters'
import {createUnfurlResolvePrompt} from '@/constants/actions/chat'
import {UnfurlPromptAction} from '@/constants/protocol/chat1'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useMessage} from '../contexts'

/**
 * Derived from the action creator, so that a choice which the action would not take fails to
 * compile here.
 */
type Result = Parameters<typeof createUnfurlResolvePrompt>[0]['result']

/** Asks, for each site that the user's message links to, whether it may be visited for a preview. */
export const UnfurlPromptListContainer = () => {
  const dispatch = useDispatch()
  const message = useMessage('text')
  const domains = useSelector(
    ({chat2}) => message && chat2.unfurlPromptMap.get(message.conversationIDKey)?.get(message.id)
  )
  // Comes ahead of the early return, since hooks must run in the same order on each render. The
  // joined string compares by value: domains a and b give "a,b" each time, where a new array would
  // differ on every render.
  const pause = useTapPause(domains && [...domains].join())
  if (!message || !domains) return null
  const {conversationIDKey, id: messageID} = message
  return [...domains].map(domain => (
    <UnfurlPrompt
      key={domain}
      domain={domain}
      style={pause}
      onAnswer={result => dispatch(createUnfurlResolvePrompt({conversationIDKey, domain, messageID, result}))}
    />
  ))
}

/**
 * Shared by the choice of that name and the close icon, so closing a card is an answer too and not
 * just a way to hide it.
 */
const notNow = {actionType: UnfurlPromptAction.notnow}

/**
 * The labels serve as React keys in the card, so no two may be alike. Only accept and onetime
 * carry the domain inside the result.
 */
const choicesFor = (domain: string): ReadonlyArray<readonly [label: string, Result]> => [
  ['Always, for any site', {actionType: UnfurlPromptAction.always}],
  [`Always, for ${domain}`, {accept: domain, actionType: UnfurlPromptAction.accept}],
  [`Yes, but ask me again for ${domain}`, {actionType: UnfurlPromptAction.onetime, onetime: domain}],
  ['Not now', notNow],
  ['Never, for any site', {actionType: UnfurlPromptAction.never}],
]

interface UnfurlPromptProps {
  domain: string
  onAnswer: (result: Result) => void
  style: StyleProp<ViewStyle>
}

const UnfurlPrompt = ({domain, onAnswer, style}: UnfurlPromptProps) => {
  const styles = useStyles()
  return (
    <Box2 alignItems="flex-start" direction="horizontal" style={[styles.card, style]}>
      <Box2 direction="vertical" style={styles.words}>
        <Text type="BodySemibold">Would you like to post a preview?</Text>
        <Text type="Body">Your Zarnith app will visit the link and post a preview of it.</Text>
        {choicesFor(domain).map(([label, result]) => (
          <Text key={label} style={styles.choice} type="BodyPrimaryLink" onClick={() => onAnswer(result)}>
            {label}
          </Text>
        ))}
      </Box2>
      <Icon fontSize={16} padding="tiny" type="iconfont-close" onClick={() => onAnswer(notNow)} />
    </Box2>
  )
}

const useStyles = styleSheetCreate(colors => ({
  card: {...globalStyles.rounded, backgroundColor: colors.blueLighter3, marginVertical: globalMargins.xtiny},
  choice: {paddingVertical: globalMargins.xtiny},
  words: {flex: 1, paddingLeft: globalMargins.xsmall, paddingVertical: globalMargins.tiny},
}))
