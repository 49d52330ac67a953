import gte from 'semver/functions/gte'
import valid from 'semver/functions/valid'

export const zarnithFM = 'Zarnith FM 87.7'

export const currentVersion = '5.5.0'
export const lastVersion = '5.4.0'
export const lastLastVersion = '5.3.0'

/** As long as it isn't known what the user has seen, nothing is called new. */
export const hasSeen = (lastSeen: string, version: string) => !valid(lastSeen) || gte(lastSeen, version)

export const anyVersionsUnseen = (lastSeen: string) => !hasSeen(lastSeen, currentVersion)
