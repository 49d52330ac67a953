/*
 * Gives four users of a new world their starting settings. Each user's record comes from
 * `settingsOf` with its defaults, and single fields are then overwritten, so whatever isn't named
 * here keeps its default.
 */
import {GlobalAppNotificationSetting} from '@/constants/protocol/chat1/enums'
import {makeEmailRow, toVisibility} from '@/constants/settings/addresses'
import type {Seed} from '../world'
import {settingsOf} from './state'

/** The first of each user's is the primary one, and can be searched for. */
const addresses = {
  alice: ['alice@lantern.example', 'alice.marlowe@post.example'],
  bob: ['bob@lantern.example'],
  carol: ['carol@lantern.example'],
  dave: ['dave@iyer.example'],
}

export const seedSettings: Seed = world => {
  for (const [username, emails] of Object.entries(addresses))
    settingsOf(world, username).emails = emails.map((email, index) =>
      makeEmailRow({email, isPrimary: index === 0, isVerified: true, visibility: toVisibility(index === 0)})
    )
  settingsOf(world, 'alice').chatNotifications = {[GlobalAppNotificationSetting.plaintextdesktop]: true}
  // The number is stored with its plus sign, because `ownerOf` compares numbers character by
  // character.
  settingsOf(world, 'bob').phones = [
    {phoneNumber: '+12125550142', superseded: false, verified: true, visibility: toVisibility(true)},
  ]
  settingsOf(world, 'carol').hasServerKeys = true
}
