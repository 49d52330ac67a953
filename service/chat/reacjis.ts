import {ReacjiSkinTone} from '@/constants/protocol/zarnith1/enums'
import type {World} from '../world'

const usual = [':+1:', ':-1:', ':tada:', ':joy:', ':sunglasses:']

/** The reactions that a user picks most, filled up with the usual ones. */
export const userReacjis = ({reacjis}: World, username: string) => {
  const own = reacjis.get(username)
  const byUse = [...(own?.uses ?? [])].sort(([, a], [, b]) => b - a).map(([name]) => name)
  return {
    skinTone: own?.skinTone ?? ReacjiSkinTone.none,
    topReacjis: [...new Set([...byUse, ...usual])].slice(0, usual.length).map(name => ({name})),
  }
}
