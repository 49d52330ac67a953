import {TeamInviteCategory} from '@/constants/protocol/zarnith1/enums'
import {announce, folderOf, membersChanged} from '../chat/conversations'
import {assertionOf, labelOf} from '../team-building/assertions'
import {addMembers} from '../teams/changes'
import type {World} from '../world'

const byAddress: ReadonlyArray<TeamInviteCategory> = [TeamInviteCategory.email, TeamInviteCategory.phone]

/** Whoever proves a number or an address finds what has waited for them under it: chats, and places in teams. */
export const arrive = (world: World, username: string, address: string) => {
  const assertion = assertionOf(address)
  for (const conversation of world.chat.conversations.values()) {
    if (!conversation.members.has(assertion)) continue
    const people = [...conversation.members].map(member => (member === assertion ? username : member))
    conversation.members = new Set(people)
    conversation.tlfID = folderOf(conversation.members)
    if (username === world.username) announce(world, conversation)
    membersChanged(world, conversation, username)
  }
  for (const team of world.teams.values())
    for (const {id, inviter, kind, label, role} of team.invites.values()) {
      if (!byAddress.includes(kind) || label.toLowerCase() !== labelOf(assertion)) continue
      team.invites.delete(id)
      if (!team.gone.has(username)) addMembers(world, team, new Map([[username, role]]), inviter)
    }
}
