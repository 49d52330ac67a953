import {RichButton, ScrollView} from '@/common-adapters'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {infoMessage, inputRoute, Operations} from '@/constants/crypto/operations'
import {globalMargins} from '@/styles'
import {useDispatch} from '@/util/container'
import {capitalize} from '@/util/words'

/** The menu of the four operations. */
export const CryptoSubNav = () => {
  const dispatch = useDispatch()
  return (
    <ScrollView contentContainerStyle={{gap: globalMargins.tiny, padding: globalMargins.small}}>
      {Operations.map(operation => (
        <RichButton
          key={operation}
          description={infoMessage[operation]}
          icon={`icon-${operation}-64`}
          title={capitalize(operation)}
          onClick={() => dispatch(createNavigateAppend({path: [inputRoute(operation)]}))}
        />
      ))}
    </ScrollView>
  )
}
CryptoSubNav.navigationOptions = {title: 'Crypto'}
