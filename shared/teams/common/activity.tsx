import {useEffect, useRef} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {Box2, Icon, Text} from '@/common-adapters'
import {createGetActivityForTeams} from '@/constants/actions/teams'
import type {ActivityLevel} from '@/constants/teams/activity'
import {useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'

/** Sees to it that it is known how lively teams and channels are. A screen asks once at most. */
export const useActivityLevels = (forceLoad = false) => {
  const dispatch = useDispatch()
  const loaded = useSelector(({teams}) => teams.activityLevels.loaded)
  const hasAsked = useRef(false)
  useEffect(() => {
    if (hasAsked.current || (loaded && !forceLoad)) return
    hasAsked.current = true
    dispatch(createGetActivityForTeams())
  }, [dispatch, forceLoad, loaded])
}

export const Activity = ({level = 'none', style}: {level?: ActivityLevel; style?: StyleProp<ViewStyle>}) => {
  const colors = useColors()
  if (level === 'none') return null
  const isActive = level === 'active'
  const color = isActive ? colors.greenDarkOrGreen : colors.black_50
  return (
    <Box2 direction="horizontal" gap="xtiny" style={style}>
      <Icon
        color={color}
        sizeType="Small"
        type={isActive ? 'iconfont-campfire-burning' : 'iconfont-campfire-out'}
      />
      <Text style={{color}} type="BodySmall">
        {isActive ? 'Active' : 'Recently active'}
      </Text>
    </Box2>
  )
}
