/*
 * Builds the entries of a path's menu. Each candidate is paired with the name of a layout flag,
 * and the flags for the current view decide which ones stay. Some entries close the menu and then
 * act, two start a download that the open menu keeps track of, and the share entry just switches
 * the view.
 */
import type {FloatingMenuItem} from '@/common-adapters/floating-menu'
import {createPreviewConversation} from '@/constants/actions/chat/conversations'
import {
  createDownload,
  createFavoriteIgnore,
  createNewFolderRow,
  createSaveMedia,
  createSetPathItemActionMenuView,
  createShareNative,
  createStartRename,
} from '@/constants/actions/fs'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {tlfToParticipantsOrTeamname} from '@/constants/fs/folder-names'
import {folderListWaitingKey, statWaitingKey} from '@/constants/fs/ids'
import type {FsPath} from '@/constants/fs/paths'
import type {DownloadIntent, PathItemActionMenuView} from '@/constants/fs/transfers'
import type {Action} from '@/util/action'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useFsFileType, usePathItem} from '../hooks/paths'
import {getRootLayout, getShareLayout, type MenuMode, type PathItemActionLayout} from './layout'

/**
 * This comes to 52,428,800 bytes. The comparison below is strict, so a file of exactly this size
 * still starts without a question.
 */
const largeFileBytes = 50 * 2 ** 20

/** `leave` closes the menu, and gives up a download that it has started. */
export const useMenuItems = (path: FsPath, mode: MenuMode, leave: () => void): FloatingMenuItem[] => {
  const dispatch = useDispatch()
  const {downloadID, downloadIntent, view} = useSelector(state => state.fs.pathItemActionMenu)
  const username = useSelector(state => state.config.username)
  const pathItem = usePathItem(path)
  const fileContext = useFsFileType(path)
  const isLoading = useAnyWaiting(folderListWaitingKey, statWaitingKey)
  // The share view alone gets the share layout; the root view and the two questions get the root
  // layout. During a question `PathItemActionMenu` shows its own entry in place of these items.
  const layout = (view === 'share' ? getShareLayout : getRootLayout)(
    mode,
    path,
    pathItem,
    fileContext,
    username
  )

  // Builds a handler at render and runs it on a tap. Leaving comes first, so that the reset of the
  // shared download state on closing cannot undo what the action writes there.
  const leavingFor = (action: Action) => () => {
    leave()
    dispatch(action)
  }
  // The menu stays open here, so that the entry can show its progress. A file of 60 MiB is over
  // the limit and opens the question, while one of 10 MiB starts at once. Only the entry whose
  // intent matches the running download is disabled: during a `share` download, "Save" can still
  // be pressed.
  const downloading = (intent: DownloadIntent, start: Action, question: PathItemActionMenuView) => {
    const inProgress = !!downloadID && downloadIntent === intent
    const action = pathItem.size > largeFileBytes ? createSetPathItemActionMenuView({view: question}) : start
    return {disabled: inProgress, inProgress, onClick: () => dispatch(action)}
  }
  // The participants or the team name are worked out on each render, even when neither chat entry
  // is shown, so the helper has to cope with whatever path the menu is opened for.
  const chat = {
    icon: 'iconfont-chat',
    onClick: leavingFor(createPreviewConversation({reason: 'files', ...tlfToParticipantsOrTeamname(path)})),
  } as const

  // The order here is the order in the menu. The flag names are typed as keys of the layout, so a
  // misspelt one does not compile.
  const items: ReadonlyArray<[keyof PathItemActionLayout, FloatingMenuItem]> = [
    [
      'newFolder',
      {
        icon: 'iconfont-folder-new',
        onClick: leavingFor(createNewFolderRow({parentPath: path})),
        title: 'New folder',
      },
    ],
    ['openChatTeam', {...chat, title: 'Chat with team'}],
    ['openChatNonTeam', {...chat, title: 'Chat with them'}],
    [
      'saveMedia',
      {
        ...downloading('camera-roll', createSaveMedia({path}), 'confirm-save-media'),
        icon: 'iconfont-download-2',
        title: 'Save',
      },
    ],
    [
      'share',
      {
        icon: 'iconfont-share',
        // The menu is not closed: the new view makes the next render pick the share layout.
        onClick: () => dispatch(createSetPathItemActionMenuView({view: 'share'})),
        title: 'Share...',
      },
    ],
    [
      'sendAttachmentToChat',
      {
        icon: 'iconfont-chat',
        onClick: leavingFor(
          createNavigateAppend({path: [{props: {sendPaths: [path]}, selected: 'sendToChat'}]})
        ),
        subTitle: 'The file will be sent as an attachment.',
        title: 'Attach in another conversation',
      },
    ],
    [
      'sendToOtherApp',
      {
        ...downloading('share', createShareNative({path}), 'confirm-send-to-other-app'),
        icon: 'iconfont-share',
        title: 'Send to another app',
      },
    ],
    [
      'download',
      {icon: 'iconfont-download-2', onClick: leavingFor(createDownload({path})), title: 'Download'},
    ],
    [
      'ignoreTlf',
      {
        danger: true,
        disabled: isLoading,
        icon: 'iconfont-hide',
        onClick: leavingFor(createFavoriteIgnore({path})),
        progressIndicator: isLoading,
        subTitle: 'Will hide the folder from your list.',
        title: 'Ignore this folder',
      },
    ],
    ['rename', {icon: 'iconfont-edit', onClick: leavingFor(createStartRename({path})), title: 'Rename'}],
    [
      'delete',
      {
        danger: true,
        icon: 'iconfont-trash',
        onClick: leavingFor(createNavigateAppend({path: [{props: {mode, path}, selected: 'confirmDelete'}]})),
        title: 'Delete',
      },
    ],
  ]
  // A flag that the chosen layout lacks reads as undefined and drops its entry just as false does.
  // That is how the root entries vanish in the share view.
  return items.filter(([flag]) => layout[flag]).map(([, item]) => item)
}
