import {type ComponentProps, type ReactNode, use} from 'react'
import {StyleSheet} from 'react-native'
import {Avatar, Box, Box2, Button, Icon, LoadFailed, ScrollView, Text, WaveButton} from '@/common-adapters'
import {createPreviewConversation} from '@/constants/actions/chat'
import {createSetMemberPublicity} from '@/constants/actions/teams'
import {getMessage, getMeta, type MessageJourneycard, type Ordinal} from '@/constants/chat'
import {JourneycardType} from '@/constants/protocol/chat1/enums'
import {canShowcase} from '@/constants/teams/permissions'
import {isBigTeam} from '@/constants/teams/selectors'
import {globalMargins, globalStyles} from '@/styles'
import {renderWelcomeMessage} from '@/teams/render-welcome-message'
import {useAllChannelMetas} from '@/teams/use-channels'
import {useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {ConvoIDContext} from './contexts'
import {useNotice} from './system/pieces'

interface Props {
  message: MessageJourneycard
}

/** A hint from the service that helps a new member into a team. */
export const WrapperJourneyCard = ({ordinal}: {ordinal: Ordinal}) => {
  const conversationIDKey = use(ConvoIDContext)
  const message = useSelector(state => getMessage(state, conversationIDKey, ordinal))
  const isTeam = useSelector(state => !!getMeta(state, conversationIDKey).teamname)
  if (message?.type !== 'journeycard' || !isTeam) return null
  const Card = message.cardType === JourneycardType.popularChannels ? PopularChannels : Welcome
  return <Card key={ordinal} message={message} />
}

const Welcome = ({message}: Props) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  const {conversationIDKey} = message
  const {browseChannels, teamID} = useNotice(message)
  const cannotWrite = useSelector(state => getMeta(state, conversationIDKey).cannotWrite)
  const isBig = useSelector(state => isBigTeam(state, teamID))
  const canPublish = useSelector(state => canShowcase(state, teamID))
  const publish = () => {
    open('profileShowcaseTeamOffer')
    dispatch(createSetMemberPublicity({showcase: true, teamID}))
  }
  return (
    <TeamJourney
      actions={
        <>
          {!cannotWrite && <WaveButton small conversationIDKey={conversationIDKey} />}
          {isBig && <Button small label="Browse channels" mode="Secondary" onClick={browseChannels} />}
          {canPublish && (
            <Button small label="Publish team on your profile" mode="Secondary" onClick={publish} />
          )}
        </>
      }
      image="icon-illustration-welcome-96"
      message={message}
    >
      {renderWelcomeMessage({display: '', raw: '', set: false}, cannotWrite)}
    </TeamJourney>
  )
}

const PopularChannels = ({message}: Props) => {
  const dispatch = useDispatch()
  const {channelname: here, teamID, teamname} = useNotice(message)
  const {channelMetas, error, loadingChannels, reloadChannels} = useAllChannelMetas(teamID)
  const others = [...channelMetas.values()]
    .filter(
      ({channelname, membershipType}) =>
        channelname !== here && (membershipType === 'notMember' || membershipType === 'youAreReset')
    )
    .sort((a, b) => b.timestamp - a.timestamp)
    .slice(0, 2)
  return (
    <TeamJourney
      actions={others.map(({channelname}) => (
        <Button
          key={channelname}
          small
          label={`#${channelname}`}
          mode="Secondary"
          onClick={() =>
            dispatch(createPreviewConversation({channelname, reason: 'journeyCardPopular', teamname}))
          }
        />
      ))}
      message={message}
    >
      <Text type="BodySmall">
        You are in <Text type="BodySmallBold">{`#${here}`}</Text>.
      </Text>
      {error && <LoadFailed flush error={error} what="the channels" onRetry={reloadChannels} />}
      {!error && !loadingChannels && (
        <Text type="BodySmall">
          {others.length ? 'Other channels in this team are:' : "And you're in all the other channels, nice."}
        </Text>
      )}
    </TeamJourney>
  )
}

interface TeamJourneyProps extends Props {
  actions: ReactNode
  children: ReactNode
  image?: ComponentProps<typeof Icon>['type']
}

const TeamJourney = ({actions, children, image, message}: TeamJourneyProps) => {
  const {showTeam, teamname} = useNotice(message)
  return (
    <Box style={styles.card}>
      <Box2 alignItems="flex-start" direction="horizontal" gap="tiny" style={styles.content}>
        <Avatar skipBackground size={32} teamname={teamname} onClick={showTeam} />
        <Box style={globalStyles.flexOne}>
          <Box2 direction="horizontal" gap="xtiny">
            <Text lineClamp={1} type="BodySmallBold" onClick={showTeam}>
              {teamname}
            </Text>
            <Text style={styles.kind} type="BodyTiny">
              • System message
            </Text>
          </Box2>
          <Box2 alignItems="flex-start" direction="horizontal" gap="tiny">
            <Box style={globalStyles.flexOne}>{children}</Box>
            {image && <Icon type={image} />}
          </Box2>
        </Box>
      </Box2>
      <ScrollView horizontal contentContainerStyle={styles.actions} showsHorizontalScrollIndicator={false}>
        {actions}
      </ScrollView>
    </Box>
  )
}

const styles = StyleSheet.create({
  actions: {gap: globalMargins.tiny, paddingLeft: 48, paddingRight: globalMargins.tiny, paddingVertical: 6},
  card: {paddingTop: globalMargins.tiny},
  content: {paddingHorizontal: globalMargins.tiny},
  kind: {flexShrink: 0},
})
