import {Meta} from '@/common-adapters'
import {useColors} from '@/styles'

export const ParticipantMeta = ({numParticipants}: {numParticipants: number}) => {
  const colors = useColors()
  return (
    <Meta
      backgroundColor={colors.black_10}
      color={colors.black_50}
      icon="iconfont-people-solid"
      iconColor={colors.black_20}
      title={numParticipants.toLocaleString()}
    />
  )
}
