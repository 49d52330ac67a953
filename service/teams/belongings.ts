import {withoutSuffix} from '@/constants/fs/folder-names'
import {SubscriptionTopic} from '@/constants/protocol/zarnith1/enums'
import {moveAvatar} from '../avatars'
import {announce} from '../fs/notices'
import {pathOfTlf} from '../fs/tree'
import type {World} from '../world'

/** A team's picture and folder are found by its name: they take on its next one, or go with the team. */
export const moveBelongings = (world: World, from: string, to?: string) => {
  moveAvatar(world, from, to)
  const {tlfs} = world.fs
  for (const [path, tlf] of [...tlfs]) {
    if (tlf.type !== 'team' || withoutSuffix(tlf.name) !== from) continue
    tlfs.delete(path)
    if (!to) continue
    tlf.name = to + tlf.name.slice(from.length)
    tlfs.set(pathOfTlf(tlf), tlf)
  }
  announce(world, SubscriptionTopic.favorites)
}
