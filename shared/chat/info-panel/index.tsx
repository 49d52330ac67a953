import {useIsFocused} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {Box2, HeaderHocHeader, Tabs} from '@/common-adapters'
import {createClearAttachmentView, createNavigateToInbox, createShowInfoPanel} from '@/constants/actions/chat'
import {getConversationName, getMeta, noConversationIDKey} from '@/constants/chat'
import type {ScreenProps} from '@/constants/routes/route-table'
import {getRole, isOutsideTeam} from '@/constants/teams/permissions'
import {isAdminOrOwner} from '@/constants/teams/roles'
import {globalStyles, useColors} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {CommandStatus} from '../conversation/input/command-status'
import {Attachments} from './attachments'
import {BotTab} from './bots'
import {AdhocHeader, TeamHeader} from './header'
import {MembersTab} from './members'
import {SettingsTab} from './settings'

const views = {attachments: Attachments, bots: BotTab, members: MembersTab, settings: SettingsTab}
const tabs = [{title: 'members'}, {title: 'attachments'}, {title: 'bots'}, {title: 'settings'}] as const

/** Everything about a conversation but its messages. */
export const InfoPanel = ({route}: ScreenProps<'chatInfoPanel'>) => {
  const {conversationIDKey, tab = 'members'} = route.params
  const colors = useColors()
  const dispatch = useDispatch()
  const meta = useSelector(state => getMeta(state, conversationIDKey))
  const name = useSelector(state => getConversationName(state, conversationIDKey))
  const isAdmin = useSelector(state => isAdminOrOwner(getRole(state, meta.teamID)))
  const [selectedTab, setSelectedTab] = useState(tab)

  const isKickedOut = useSelector(
    state => !!meta.teamname && meta.membershipType !== 'active' && isOutsideTeam(state, meta.teamID)
  )
  const hasVanished = meta.conversationIDKey === noConversationIDKey || isKickedOut
  const isFocused = useIsFocused()
  useEffect(() => {
    if (hasVanished && isFocused) dispatch(createNavigateToInbox())
  }, [dispatch, hasVanished, isFocused])
  useEffect(
    () => () => {
      dispatch(createClearAttachmentView({conversationIDKey}))
    },
    [conversationIDKey, dispatch]
  )

  const isPreview = meta.membershipType === 'youArePreviewing'
  const offered = tabs.filter(({title}) => title !== 'settings' || !isPreview || isAdmin)
  const Header = meta.teamname && meta.channelname ? TeamHeader : AdhocHeader
  const View = views[selectedTab]
  return (
    <Box2 direction="vertical" style={globalStyles.flexOne}>
      <HeaderHocHeader
        leftActionText="Done"
        // A team's name stands below, with what can be done there.
        title={meta.teamname ? undefined : name}
        onCancel={() => dispatch(createShowInfoPanel({conversationIDKey, show: false}))}
      />
      <CommandStatus conversationIDKey={conversationIDKey} />
      <View
        commonSections={<Header conversationIDKey={conversationIDKey} />}
        conversationIDKey={conversationIDKey}
        isPreview={isPreview}
        renderTabs={() => (
          <Tabs
            selectedTab={selectedTab}
            style={{backgroundColor: colors.white}}
            tabs={offered}
            onSelect={setSelectedTab}
          />
        )}
      />
    </Box2>
  )
}
