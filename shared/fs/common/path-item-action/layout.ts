/*
 * Decides which actions a path's menu may offer, as a record of flags worked out from the kind of
 * path, its item, the file context and the menu mode. The root layout and the share layout are
 * both read from the same raw record, so the share entry and the two entries behind it turn on for
 * the same paths.
 */
import {parsePath} from '@/constants/fs/parse-path'
import {canSaveMedia, type FileContext, isFolder, type PathItem} from '@/constants/fs/path-items'
import type {FsPath} from '@/constants/fs/paths'

/** The menu opens from a row of a folder, or from a screen about the path itself. */
export type MenuMode = 'row' | 'screen'

const getRawLayout = (
  mode: MenuMode,
  path: FsPath,
  pathItem: PathItem,
  fileContext: FileContext,
  username: string
) => {
  const parsed = parsePath(path)
  const isGroup = parsed.kind === 'group-tlf' || parsed.kind === 'in-group-tlf'
  const isTeam = parsed.kind === 'team-tlf' || parsed.kind === 'in-team-tlf'
  const isInside = parsed.kind === 'in-group-tlf' || parsed.kind === 'in-team-tlf'
  const isFile = isInside && pathItem.type === 'file'
  const onScreen = mode === 'screen'
  // A writable file inside a group folder gets `delete`, `rename`, `download` and `share` in a
  // row. On a screen the same file loses `rename` and gains `openChatNonTeam`.
  return {
    delete: isInside && pathItem.writable,
    download: isFile,
    ignoreTlf: parsed.kind === 'team-tlf' || (parsed.kind === 'group-tlf' && parsed.tlfName !== username),
    newFolder: onScreen && (isGroup || isTeam) && pathItem.writable && isFolder(path, pathItem),
    openChatNonTeam: onScreen && isGroup,
    openChatTeam: onScreen && isTeam,
    rename: !onScreen && isInside && pathItem.writable,
    saveMedia: isFile && canSaveMedia(pathItem, fileContext),
    share: isFile,
  }
}

type Subject = Parameters<typeof getRawLayout>
export type PathItemActionLayout = Partial<
  ReturnType<typeof getRawLayout> & {sendAttachmentToChat: boolean; sendToOtherApp: boolean}
>

export const getRootLayout: (...subject: Subject) => PathItemActionLayout = getRawLayout

export const getShareLayout = (...subject: Subject): PathItemActionLayout => {
  const {share} = getRawLayout(...subject)
  return {sendAttachmentToChat: share, sendToOtherApp: share}
}

/**
 * The username matters to `ignoreTlf` alone, so `share` can be read without a real one.
 */
export const hasShare = (mode: MenuMode, path: FsPath, pathItem: PathItem, fileContext: FileContext) =>
  getRawLayout(mode, path, pathItem, fileContext, '').share
