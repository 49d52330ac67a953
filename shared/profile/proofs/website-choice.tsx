import {Button, ChoiceList, Text} from '@/common-adapters'
import {createAddProof} from '@/constants/actions/profile'
import {useDispatch} from '@/util/container'
import {ProofModal, useCancelProof} from './modal'

export const ProveWebsiteChoice = () => {
  const dispatch = useDispatch()
  const cancel = useCancelProof()
  const proving = (platform: string) => () => dispatch(createAddProof({platform, reason: 'profile'}))
  return (
    <ProofModal buttons={<Button fullWidth label="Cancel" type="Dim" onClick={cancel} />} onCancel={cancel}>
      <Text center type="Header">
        Prove your website in two ways:
      </Text>
      <ChoiceList
        options={[
          {
            description: 'Host a text file on your site, such as example.com/zarnith.txt.',
            icon: 'icon-file-txt-48',
            onClick: proving('web'),
            title: 'Host a TXT file',
          },
          {
            description: 'Place a Zarnith proof in your DNS records.',
            icon: 'icon-dns-48',
            onClick: proving('dns'),
            title: 'Set a DNS',
          },
        ]}
      />
    </ProofModal>
  )
}
