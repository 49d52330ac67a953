import {Meta} from '@/common-adapters'
import {useColors} from '@/styles'

export const PeopleCount = ({count}: {count: number}) => {
  const colors = useColors()
  return (
    count > 0 && (
      <Meta
        backgroundColor={colors.blueGrey}
        color={colors.black_50}
        icon="iconfont-people-solid"
        iconColor={colors.black_20}
        style={{alignSelf: 'center'}}
        title={count}
      />
    )
  )
}
