import {useEffect, useRef} from 'react'
import {createLoadFileContext, createLoadPathInfo} from '@/constants/actions/fs'
import {
  emptyFileContext,
  emptyPathInfo,
  type FileContext,
  getPathItem,
  getSoftError,
} from '@/constants/fs/path-items'
import type {FsPath} from '@/constants/fs/paths'
import {getTlfFromPath} from '@/constants/fs/tlfs'
import logger from '@/engine/logger'
import {useDispatch, useSelector} from '@/util/container'
import {useLoadAction} from '@/util/use-load-action'
import {useConnection} from './subscriptions'

export const usePathItem = (path: FsPath) => useSelector(state => getPathItem(state.fs.pathItems, path))
export const useTlfOf = (path: FsPath) => useSelector(state => getTlfFromPath(state.fs.tlfs, path))
export const useFileContextOf = (path: FsPath) =>
  useSelector(state => state.fs.fileContext.get(path) ?? emptyFileContext)
export const useFsSoftError = (path: FsPath) => useSelector(state => getSoftError(state.fs.softErrors, path))

/** Nothing is loaded where the universal path is known. */
export const useFsPathInfo = (path: FsPath, isKnown: boolean) => {
  const dispatch = useDispatch()
  const pathInfo = useSelector(state => state.fs.pathInfos.get(path))
  useEffect(() => {
    if (!pathInfo && !isKnown) dispatch(createLoadPathInfo({path}))
  }, [dispatch, isKnown, path, pathInfo])
  return pathInfo ?? emptyPathInfo
}

/** For those who need only a file's type. A fresh address would start its preview anew. */
export const useFsFileType = (path: FsPath) => {
  const fileContext = useFileContextOf(path)
  const isFile = usePathItem(path).type === 'file'
  useLoadAction(isFile && fileContext === emptyFileContext && createLoadFileContext({path}), path)
  return fileContext
}

const maxFreshAddresses = 3

/** Loads how a file can be shown. A preview whose address fails calls `onUrlError` to get a fresh one. */
export const useFsFileContext = (path: FsPath) => {
  const {lastModifiedTimestamp, type} = usePathItem(path)
  const fileContext = useFileContextOf(path)
  const connection = useConnection()
  const version = `${path} ${lastModifiedTimestamp} ${connection}`
  const {error, reload} = useLoadAction(
    !!connection && type === 'file' && createLoadFileContext({path}),
    version
  )
  const failed = useRef(new Map<FileContext, string>())
  const onUrlError = (text: string) => {
    const tries = [...failed.current.values()].filter(tried => tried === version).length
    if (failed.current.has(fileContext) || tries >= maxFreshAddresses) return
    failed.current.set(fileContext, version)
    // Whoever has the address can read the file, and logs are sent off.
    logger.info(`urlError: ${text.replace(/\w+:\/\/\S+/g, '<address>')}`)
    reload()
  }
  return {error, onUrlError, reload}
}
