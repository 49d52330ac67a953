import {day} from '@/util/time-units'
import type {Seed} from '../world'
import {addDevice, paperKeyFields} from './state'

/** Of alice, bob and dave alike. */
export const seededPaperKey = 'garage blue three river candle north pebble window fox ladder salt morning oak'

const used = (since: number, last: number) => ({
  created: Date.now() - since * day,
  lastUsed: Date.now() - last * day,
})

/** Zoe has a PGP key, and everybody else only a password. */
export const seedDevices: Seed = world => {
  world.devices.pgpKeys.add('zoe')
  for (const username of ['alice', 'bob', 'dave']) {
    const {id} = addDevice(world, username, {
      ...used(700, 1),
      name: 'work laptop',
      soleKeyOf: [`private/${username},oskar`],
      type: 'desktop',
    })
    addDevice(world, username, {...used(690, 200), ...paperKeyFields(seededPaperKey), provisionedBy: id})
    addDevice(world, username, {...used(400, 12), name: 'spare phone', provisionedBy: id, type: 'mobile'})
  }
  for (const username of world.accounts.keys()) {
    const {id, name} = world.device
    addDevice(world, username, {
      ...used(90, 0),
      ...(username === 'alice' && {id}),
      isThisPhone: true,
      name,
      provisionedBy: world.devices.byUser.get(username)?.[0]?.id,
      type: 'mobile',
    })
  }
}
