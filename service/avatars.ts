/*
 * Keeps the pictures of users and teams by name in the world, and pushes an update for a name
 * whenever its picture is set, moved or removed. Pictures come from the device's files through
 * `pictureAt`, which refuses missing files and those whose size can't be read.
 */
import type {AvatarCrop} from '@/constants/protocol/calls/profile'
import {pictureSize} from './chat/picture-size'
import type {File} from './chat/state'
import {deviceFiles} from './device-files'
import {draw} from './draw'
import {refusal} from './error'
import type {World} from './world'

/** The cut-out as a picture of its own, with the whole one inside. */
const cut = ({content, type}: File, {x0, x1, y0, y1}: AvatarCrop): File => {
  // Without a readable size, the picture is taken to end where the cut-out ends.
  const {height, width} = pictureSize(content, type) ?? {height: y1, width: x1}
  const source = `data:${type};base64,${Buffer.from(content).toString('base64')}`
  // The view box does the cutting: from 100, 50 to 340, 290 it is `100 50 240 240`, scaled to 480
  // by 480.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="480" viewBox="${x0} ${y0} ${x1 - x0} ${y1 - y0}"><image href="${source}" width="${width}" height="${height}"/></svg>`
  return draw(svg)
}

export const pictureAt = (filename: string) => {
  const picture = deviceFiles.get(filename)
  if (!picture) throw refusal('scgeneric', 'The picture is gone.')
  if (!pictureSize(picture.content, picture.type)) throw refusal('scinputerror', 'That is no picture.')
  return picture
}

export const setAvatar = (world: World, name: string, picture: File, crop?: AvatarCrop | null) => {
  world.avatars.set(name, crop ? cut(picture, crop) : picture)
  world.push('zarnith.1.NotifyTeam.avatarUpdated', {name})
}

/** Without another name the picture is gone. */
export const moveAvatar = (world: World, from: string, to?: string) => {
  const picture = world.avatars.get(from)
  if (!picture) return
  world.avatars.delete(from)
  world.push('zarnith.1.NotifyTeam.avatarUpdated', {name: from})
  if (to) setAvatar(world, to, picture)
}
