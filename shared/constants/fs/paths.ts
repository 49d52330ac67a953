/*
 * Builds paths of the encrypted file system and takes them apart. Most questions about a path go
 * through getPathElements, where index 0 is "zarnith", 1 the kind of folder, 2 the top-level
 * folder and the rest what lies inside. These functions work on the text alone and expect the form
 * that stringToPath makes.
 */
import {defaultZNFSPath} from './folders'

/** "/zarnith", a kind of folder, a top-level folder (TLF) and what lies in it. No slash at the end. */
export type FsPath = string
export type TlfType = 'private' | 'public' | 'team'

export const tlfTypes: ReadonlyArray<TlfType> = ['private', 'public', 'team']
export const defaultPath: FsPath = defaultZNFSPath

/**
 * Runs of slashes shrink to one before the end is cut, so that one cut is enough.
 */
const normalize = (text: string) => text.replace(/\/+/g, '/').replace(/\/$/, '')

export const stringToPath = (text: string): FsPath | undefined =>
  text.startsWith('/') ? normalize(text) : undefined

let lastSplit: {elements: ReadonlyArray<string>; path: FsPath} = {elements: [], path: ''}

/** Screens ask about the same path many times in a row. */
export const getPathElements = (path: FsPath = '') => {
  // Callers with the same path share one array, so it must not be changed in place.
  if (path !== lastSplit.path) lastSplit = {elements: path.split('/').slice(1), path}
  return lastSplit.elements
}

export const getPathLevel = (path?: FsPath) => getPathElements(path).length
export const getPathName = (path: FsPath = '') => path.slice(path.lastIndexOf('/') + 1)
/**
 * The parent of "/zarnith" is the empty path.
 */
export const getPathParent = (path: FsPath = ''): FsPath => path.slice(0, Math.max(0, path.lastIndexOf('/')))
/**
 * An empty name gives the path back unchanged, which rebasePathToDifferentTlf relies on for a
 * top-level folder.
 */
export const pathConcat = (path: FsPath, name: string): FsPath => (name ? normalize(`${path}/${name}`) : path)

/** The folder itself counts. */
export const isWithin = (path: FsPath, folder: FsPath) => path === folder || path.startsWith(`${folder}/`)

export const getTlfTypePathFromTlfType = (type: TlfType): FsPath => `${defaultPath}/${type}`
export const tlfTypeAndNameToPath = (type: TlfType, name: string) =>
  pathConcat(getTlfTypePathFromTlfType(type), name)

export const getPathVisibility = (path: FsPath) => tlfTypes.find(type => type === getPathElements(path)[1])

export const isInTlf = (path: FsPath) => getPathLevel(path) > 2
export const getTlfPath = (path: FsPath) =>
  isInTlf(path) ? pathConcat(defaultPath, getPathElements(path).slice(1, 3).join('/')) : undefined
/**
 * "/zarnith/team/t/a/b" moved to "/zarnith/private/me" becomes "/zarnith/private/me/a/b".
 */
export const rebasePathToDifferentTlf = (path: FsPath, tlfPath: FsPath) =>
  pathConcat(tlfPath, getPathElements(path).slice(3).join('/'))

/**
 * The slash at the end leaves out the list of public folders itself.
 */
export const hasPublicTag = (path: FsPath) => path.startsWith(`${getTlfTypePathFromTlfType('public')}/`)
export const hasSpecialFileElement = (path: FsPath) =>
  getPathElements(path).some(element => element.startsWith('.znfs'))

/** The link that opens the path in the app. */
export const escapePath = (path: FsPath) =>
  `zarnith://${getPathElements(path).slice(1).map(encodeURIComponent).join('/')}`
