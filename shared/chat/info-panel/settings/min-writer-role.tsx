/*
 * Shows the least role that may post in a conversation, as a menu for those allowed to change it
 * and as a plain sentence for the others. The stored role comes from the conversation's meta, a
 * choice goes through useConfirmedSetting, and the resulting value, saving state and error feed
 * the menu and the Setting around it.
 */
import {DropdownButton, Text, useMenu} from '@/common-adapters'
import {createSetMinWriterRole} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {getMeta} from '@/constants/chat'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {teamRoleTypes} from '@/constants/teams/roles'
import {useSelector} from '@/util/container'
import {useConfirmedSetting} from '@/util/use-confirmed-setting'
import {capitalize, indefiniteArticle} from '@/util/words'
import {Setting} from './setting'

export const MinWriterRole = ({conversationIDKey}: OfConversation) => {
  // The permission belongs to the team, so it is looked up by the teamID in the conversation's
  // meta.
  const canSet = useSelector(
    state => getCanPerformByID(state, getMeta(state, conversationIDKey).teamID).setMinWriterRole
  )
  const {error, saving, set, value} = useConfirmedSetting(
    state => getMeta(state, conversationIDKey).minWriterRole,
    role => createSetMinWriterRole({conversationIDKey, role})
  )
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: teamRoleTypes.map(role => ({
      isSelected: role === value,
      // Compared with the value on display, which may be a choice still being saved, and not with
      // the stored role. With Reader stored and Admin on its way, picking Reader is thus still a
      // change and gets sent.
      onClick: () => role !== value && set(role),
      title: capitalize(role),
    })),
  }))
  return (
    <Setting error={error} saving={saving} title="Minimum role to post">
      {canSet ? (
        <DropdownButton
          selected={<Text type="BodySemibold">{capitalize(value)}</Text>}
          toggleOpen={toggleShowingPopup}
        />
      ) : (
        <Text type="BodySmall">
          You must be at least {indefiniteArticle(value)} <Text type="BodySmallSemibold">“{value}”</Text> to
          post in this channel.
        </Text>
      )}
      {popup}
    </Setting>
  )
}
