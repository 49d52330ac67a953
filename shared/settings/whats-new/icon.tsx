import {Icon} from '@/common-adapters'
import {useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {anyVersionsUnseen} from './versions'

/** Blue while there is something new to read. */
export const IconContainer = () => {
  const colors = useColors()
  const lastSeen = useSelector(({config}) => config.whatsNewLastSeenVersion)
  const color = anyVersionsUnseen(lastSeen) ? colors.blue : colors.black_50
  return <Icon color={color} fontSize={24} type="iconfont-nav-2-fm" />
}
