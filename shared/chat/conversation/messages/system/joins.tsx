/*
 * Words the notices about people who join or leave, and about somebody who has proved to be the
 * owner of an address or account that was written to. Joining and leaving share one layout of
 * names, place, time and avatars. A proof is explained in words to the author of the message,
 * while others see it as an ordinary joining.
 */
import {use} from 'react'
import {StyleSheet} from 'react-native'
import {AvatarLine, Box2, Text} from '@/common-adapters'
import type {Message, MessageSystemJoined, MessageSystemSBSResolved} from '@/constants/chat'
import {serviceIdToPrettyName} from '@/constants/team-building/services'
import {globalMargins} from '@/styles'
import {formatTimeForChat} from '@/util/format-time'
import {e164ToDisplay} from '@/util/phone-numbers'
import {TodayContext} from '@/util/today'
import {AddedUsernames, useNotice} from './pieces'

/**
 * In a big team the channel is what people join, so it gives "#" and the channel's name. Otherwise
 * it's the team's name, or "the conversation" where that is empty. It calls a hook, so it may be
 * called only while a component is drawn, and not under a condition.
 */
const usePlaceName = (message: Message) => {
  const {channelname, teamname, teamType} = useNotice(message)
  return teamType === 'big' ? `#${channelname}` : teamname || 'the conversation'
}

interface MovesProps {
  message: Message
  usernames: ReadonlyArray<string>
  verb: 'joined' | 'left'
}

/**
 * A timestamp of 0 counts as unknown and leaves out the time. Today's date can be read inside that
 * condition because React allows use there, unlike other hooks.
 */
const MultiUserJoinedNotice = ({message, usernames, verb}: MovesProps) => (
  <Box2 alignItems="flex-start" direction="vertical" gap="xtiny">
    <Text lineClamp={2} type="BodySmall">
      <AddedUsernames usernames={usernames} />
      {` ${verb} ${usePlaceName(message)}.`}
      {!!message.timestamp && (
        <>
          {' '}
          <Text lineClamp={1} type="BodyTiny">
            {formatTimeForChat(message.timestamp, use(TodayContext))}
          </Text>
        </>
      )}
    </Text>
    <AvatarLine layout="horizontal" maxShown={3} size={32} usernames={usernames} />
  </Box2>
)

export const Joined = ({message}: {message: MessageSystemJoined}) => {
  const {author, leavers} = message
  // A message that lists nobody means that its author joined. If it lists only leavers, the
  // joiners stay empty, so the author isn't wrongly said to have joined.
  const joiners = message.joiners.length || leavers.length ? message.joiners : [author]
  return (
    <Box2 direction="vertical" gap="tiny" style={styles.joined}>
      {joiners.length > 0 && <MultiUserJoinedNotice message={message} usernames={joiners} verb="joined" />}
      {leavers.length > 0 && <MultiUserJoinedNotice message={message} usernames={leavers} verb="left" />}
    </Box2>
  )
}

export const Left = ({message}: {message: Message}) => (
  <Text type="BodySmall">{`left ${usePlaceName(message)}.`}</Text>
)

/**
 * Gives the part of the sentence after "because", for the user or for somebody else. "You" and
 * "they" take the same verb forms, so swapping the pronouns is enough.
 */
const formatAssertion = ({assertionService, assertionUsername}: MessageSystemSBSResolved, isYou: boolean) => {
  const [they, their] = isYou ? ['you', 'your'] : ['they', 'their']
  // The number is stored without its plus sign, which is put back before formatting.
  if (assertionService === 'phone')
    return `${they} verified ${their} phone number ${e164ToDisplay(`+${assertionUsername}`)}`
  if (assertionService === 'email') return `${they} verified ${their} email address ${assertionUsername}`
  // A service without a pretty name is shown by its ID, and without a service the sentence ends
  // after the username.
  const where = assertionService ? ` on ${serviceIdToPrettyName(assertionService) ?? assertionService}` : ''
  return `${they} proved ${they} are ${assertionUsername}${where}`
}

/** Only whoever wrote to an address or an account learns whose it has turned out to be. */
export const SBSProvedNotice = ({message}: {message: MessageSystemSBSResolved}) => {
  const {subject, you} = useNotice(message)
  const {author, prover} = message
  // The prover is passed as the one name, whoever the author is, because it's the prover who has
  // come in.
  if (author !== you) return <MultiUserJoinedNotice message={message} usernames={[prover]} verb="joined" />
  return (
    <Text type="BodySmall">
      {`${subject(prover)}can read this chat now because ${formatAssertion(message, prover === you)}.`}
    </Text>
  )
}

// No author stands above it, so it begins where the avatars do.
const styles = StyleSheet.create({joined: {marginLeft: -40, paddingTop: globalMargins.tiny}})
