/*
 * Translates the app's file paths, which begin with defaultPath, to and from the forms that the
 * file service's calls take.
 */
import type {RPCFolder, ZnfsPath} from '../protocol/calls/fs-records'
import {FolderType, PathType, TLFIdentifyBehavior} from '../protocol/zarnith1/enums'
import {defaultPath, type FsPath, getPathName, getPathVisibility, pathConcat, tlfTypes} from './paths'

/**
 * The prefix is cut off by its length, without a check that it is there. For defaultPath itself
 * nothing remains, and '/' is sent.
 */
export const pathToZnfsPath = (path: FsPath): ZnfsPath => ({
  identifyBehavior: TLFIdentifyBehavior.fsGui,
  path: path.slice(defaultPath.length) || '/',
})
export const pathToRPCPath = (path: FsPath) => ({PathType: PathType.znfs, znfs: pathToZnfsPath(path)})
export const rpcPathToPath = ({path}: ZnfsPath) => pathConcat(defaultPath, path)

export const rpcFolderTypeToTlfType = (folderType: FolderType) =>
  tlfTypes.find(type => FolderType[type] === folderType)

export const folderRPCFromPath = (path: FsPath): RPCFolder | undefined => {
  const type = getPathVisibility(path)
  return type && {created: false, folderType: FolderType[type], name: getPathName(path)}
}
