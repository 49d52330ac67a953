import {Box, Box2, Icon, NativeImage, Text, usePopup2} from '@/common-adapters'
import type {UICoinFlipStatus} from '@/constants/protocol/calls/chat-records'
import {UICoinFlipPhase} from '@/constants/protocol/chat1'
import {styleSheetCreate, useColors} from '@/styles'
import {pluralize} from '@/util/words'
import {CoinFlipParticipants} from './participants'

/** Who has committed to a secret, and who has shown theirs. */
export const Progress = ({status}: {status?: UICoinFlipStatus}) => {
  const colors = useColors()
  const {commitmentVisualization, phase = UICoinFlipPhase.commitment, revealVisualization} = status ?? {}
  const participants = status?.participants ?? []
  const count = participants.length
  const {popup, toggleShowingPopup} = usePopup2(({hide}) => (
    <CoinFlipParticipants participants={participants} onHidden={hide} />
  ))
  const isRevealing = phase === UICoinFlipPhase.reveals
  return (
    <Box2 direction="horizontal" gap="tiny">
      <Visualization picture={commitmentVisualization} />
      <Visualization picture={phase === UICoinFlipPhase.commitment ? '' : revealVisualization} />
      {phase === UICoinFlipPhase.complete ? (
        <Text type="BodySmallPrimaryLink" onClick={toggleShowingPopup}>
          {`${count} ${pluralize('participant', count)}`}
        </Text>
      ) : (
        <Box>
          <Box2 direction="horizontal" gap="xtiny">
            <Text type="BodySmallSemibold">{`commitments: ${count}`}</Text>
            {isRevealing && <Icon color={colors.green} sizeType="Small" type="iconfont-check" />}
          </Box2>
          {isRevealing && (
            <Text type="BodySmallSemibold">
              {`secrets: ${participants.filter(({reveal}) => reveal).length} / ${count}`}
            </Text>
          )}
        </Box>
      )}
      {popup}
    </Box2>
  )
}

const Visualization = ({picture}: {picture?: string}) => {
  const styles = useStyles()
  return picture ? (
    <NativeImage source={{uri: `data:image/png;base64, ${picture}`}} style={styles.picture} />
  ) : (
    <Box style={styles.picture} />
  )
}

const useStyles = styleSheetCreate(colors => ({
  picture: {backgroundColor: colors.grey, borderRadius: 2, height: 40, width: 64},
}))
