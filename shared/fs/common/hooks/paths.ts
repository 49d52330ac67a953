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

export const usePathItem = (path: FsPath) => useSelector(state => getPathItem(state.fs.pathItems, path))
export const useTlfOf = (path: FsPath) => useSelector(state => getTlfFromPath(state.fs.tlfs, path))
export const useFileContextOf = (path: FsPath) =>
  useSelector(state => state.fs.fileContext.get(path) ?? emptyFileContext)
export const useFsSoftError = (path: FsPath) => useSelector(state => getSoftError(state.fs.softErrors, path))

export const useFsPathInfo = (path: FsPath) => {
  const dispatch = useDispatch()
  const pathInfo = useSelector(state => state.fs.pathInfos.get(path))
  useEffect(() => {
    if (!pathInfo) dispatch(createLoadPathInfo({path}))
  }, [dispatch, path, pathInfo])
  return pathInfo ?? emptyPathInfo
}

const maxFreshAddresses = 3

/** Loads how a file can be shown. Returns what a preview calls when its address fails, to get a fresh one. */
export const useFsFileContext = (path: FsPath) => {
  const dispatch = useDispatch()
  const pathItem = usePathItem(path)
  const fileContext = useFileContextOf(path)
  const failed = useRef(new Set<FileContext>())
  useEffect(() => {
    failed.current.clear()
    if (pathItem.type === 'file') dispatch(createLoadFileContext({path}))
  }, [dispatch, path, pathItem])
  return (text: string) => {
    if (failed.current.has(fileContext) || failed.current.size >= maxFreshAddresses) return
    failed.current.add(fileContext)
    // Whoever has the address can read the file, and logs are sent off.
    logger.info(`urlError: ${text.replace(/\w+:\/\/\S+/g, '<address>')}`)
    dispatch(createLoadFileContext({path}))
  }
}
