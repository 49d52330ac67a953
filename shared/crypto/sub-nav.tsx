import {RichButton, ScrollView} from '@/common-adapters'
import {infoMessage, inputRoute, Operations} from '@/constants/crypto/operations'
import {globalMargins} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {capitalize} from '@/util/words'

/** The menu of the four operations. */
export const CryptoSubNav = () => {
  const {open} = useNavigate()
  return (
    <ScrollView contentContainerStyle={{gap: globalMargins.tiny, padding: globalMargins.small}}>
      {Operations.map(operation => (
        <RichButton
          key={operation}
          description={infoMessage[operation]}
          icon={`icon-${operation}-64`}
          title={capitalize(operation)}
          onClick={() => open(inputRoute(operation))}
        />
      ))}
    </ScrollView>
  )
}
CryptoSubNav.navigationOptions = {title: 'Crypto'}
