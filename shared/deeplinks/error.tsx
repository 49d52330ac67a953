import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Box2, footerWith, Icon, Modal, Text} from '@/common-adapters'
import {globalMargins} from '@/styles'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

export const ZarnithLinkError = () => {
  const {close} = useNavigate()
  const latest = useSelector(({deeplinks}) => deeplinks.zarnithLinkError)
  // The next link empties the message, and may open its own screen above this one.
  const [error, setError] = useState(latest)
  if (latest && latest !== error) setError(latest)
  return (
    <Modal footer={footerWith({label: 'Close', onClick: close})} header={{title: "Can't open link"}}>
      <Box2 centerChildren fullWidth direction="vertical" gap="medium" style={styles.body}>
        <Icon type="icon-illustration-zen-240-180" />
        <Text center selectable type="Body">
          {error}
        </Text>
      </Box2>
    </Modal>
  )
}

const styles = StyleSheet.create({body: {flexGrow: 1, padding: globalMargins.medium}})
