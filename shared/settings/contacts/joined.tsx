import {useState} from 'react'
import {
  Avatar,
  Box2,
  ConnectedUsernames,
  ContactButtons,
  Divider,
  HeaderLink,
  List,
  Modal,
  Text,
} from '@/common-adapters'
import type {ResolvedContact} from '@/constants/protocol/calls/settings-records'
import {globalMargins, globalStyles, padding, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {Buttons} from '../layout'

export const ContactsJoinedModal = () => {
  const styles = useStyles()
  const {close} = useNavigate()
  const contacts = useSelector(({settings}) => settings.contacts.alreadyOnZarnith)
  // Whoever is followed here stays, or a tap meant for them would greet the next one.
  const [followedBefore] = useState(useSelector(({config}) => config.following))
  // Two entries of the address book may be one person.
  const people = [...new Map(contacts.map(contact => [contact.username, contact])).values()]
  const unfollowed = people.filter(({username}) => !followedBefore.has(username))
  const done = <HeaderLink label="Done" onClick={close} />
  return (
    <Modal noScrollView header={{hideBorder: true, leftButton: done}}>
      <Text center heading style={styles.intro} type="Body">
        Woot! Some of your contacts are already on Zarnith.
      </Text>
      {!unfollowed.length && (
        <Text center type="BodySmall">
          You follow all of them.
        </Text>
      )}
      <List items={unfollowed} keyProperty="username" renderItem={({item}) => <Item item={item} />} />
    </Modal>
  )
}

const Item = ({item: {component, contactName, username}}: {item: ResolvedContact}) => {
  const styles = useStyles()
  return (
    <>
      <Box2 alignItems="flex-start" direction="horizontal" gap="small" style={styles.item}>
        <Avatar size={48} username={username} />
        <Box2 direction="vertical" style={globalStyles.flexOne}>
          <ConnectedUsernames colorFollowing type="BodyBold" usernames={username} />
          <Text type="BodySmall">{contactName || component.phoneNumber || component.email}</Text>
          <Buttons>
            <ContactButtons username={username} />
          </Buttons>
        </Box2>
      </Box2>
      <Divider />
    </>
  )
}

const useStyles = styleSheetCreate(() => ({
  intro: padding(0, globalMargins.medium, globalMargins.small),
  item: padding(globalMargins.xsmall, globalMargins.small),
}))
