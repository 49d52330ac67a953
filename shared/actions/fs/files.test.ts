/*
 * Drives the client's file actions from dispatch to store against a simulated service, and looks
 * at what a user would see: listings, edits, transfers, soft errors and red bars. `openHome`
 * starts a client, subscribes and loads as a screen would, and returns helpers that dispatch and
 * then let the pending work run. Time is faked, so `wait` decides how far a call or transfer has
 * come. `rules` makes chosen service methods fail or answer late, and `service.world` is the state
 * on the service's side. The order of steps within a test matters, since many expectations are
 * about what happens halfway.
 */
import {startClient, wait, watchActions} from '@/app/testing'
import * as Fs from '@/constants/actions/fs'
import {getPathItem} from '@/constants/fs/path-items'
import {getDownloadIntent} from '@/constants/fs/transfers'
import {PathSubscriptionTopic, SubscriptionTopic} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import * as native from '@/engine/native-module'
import * as photoLibrary from '@/platform/photo-library'
import type {Action} from '@/util/action'
import {deviceFiles} from '../../../service/device-files'

const home = '/zarnith/private/alice'
const method = (name: string) => `zarnith.1.SimpleFS.simpleFS${name}`

/** With what a screen would have asked for. */
const openHome = async () => {
  const client = startClient()
  // The actions go out back to back and the wait comes once, after the last, so actions given
  // together overlap.
  const go = async (...actions: Action[]) => {
    for (const action of actions) client.store.dispatch(action)
    await wait()
  }
  const fs = () => client.store.getState().fs
  // Gives the client time to connect before the first calls are made.
  await wait(100)
  await go(
    Fs.createSubscribePath({path: home, subscriptionID: 'list', topic: PathSubscriptionTopic.children}),
    Fs.createSubscribeNonPath({subscriptionID: 'downloads', topic: SubscriptionTopic.downloadStatus}),
    Fs.createFolderListLoad({path: home, recursive: true}),
    Fs.createFavoritesLoad()
  )
  const names = (path = home) => {
    const folder = getPathItem(fs().pathItems, path)
    // An item that isn't known as a folder gives an empty list, so a missing name alone doesn't
    // prove that the folder was listed.
    return folder.type === 'folder' ? [...folder.children] : []
  }
  const commit = (name: string) => {
    // Takes the oldest open edit, so a test should have only one open at a time.
    const [editID = ''] = fs().edits.keys()
    return go(Fs.createSetEditName({editID, name}), Fs.createCommitEdit({editID}))
  }
  const download = async (action: Action) => {
    await go(action)
    // A `Map` keeps the order of insertion, so the last key is the newest download. Its info is
    // loaded as well, because handing the file on needs the file name.
    const downloadID = [...fs().downloads.state.keys()].at(-1) ?? ''
    await go(Fs.createLoadDownloadInfo({downloadID}))
    return downloadID
  }
  const redbars = () => fs().errors.map(({error}) => error)
  return {...client, commit, download, fs, go, names, redbars, rules: client.service.rules}
}

beforeEach(() => {
  jest.useFakeTimers()
  // Permission is granted unless a test says otherwise.
  jest.spyOn(photoLibrary, 'requestPhotoLibraryPermission').mockResolvedValue(true)
})

test('a file service that comes late is found, at a calm pace, and subscribed to once', async () => {
  const {callsOf, service, store} = startClient()
  const check = 'zarnith.1.config.waitForClient'
  // With 0 the check goes on failing for the whole five seconds. The 1 further down lets a single
  // further attempt fail, after which the service is found.
  service.rules.fail(check, 'scgeneric', 'Not yet', 0)
  const changes = watchActions('fs:znfsDaemonRpcStatusChanged')
  await wait(5000)
  // Fewer than 15 calls in 5000 ms means that attempts lie more than 300 ms apart on average.
  expect(callsOf(check).length).toBeLessThan(15)
  expect(changes).toHaveLength(0)
  service.rules.fail(check, 'scgeneric', 'Not yet', 1)
  await wait(3000)
  expect(store.getState().fs.znfsDaemonStatus.rpcStatus).toBe('connected')
  expect(changes).toHaveLength(1)
  expect(service.world.fs.topicSubscriptions.size).toBe(4)

  // Sets the client back as if the connection had gone, while the service keeps its subscriptions.
  // The four topics are asked for again, which makes eight calls, but the service must still hold
  // four.
  store.dispatch(Fs.createZnfsDaemonRpcStatusChanged({rpcStatus: 'waiting'}))
  store.dispatch(Fs.createCheckZnfsDaemonRpcStatus())
  await wait()
  expect(callsOf(method('SubscribeNonPath'))).toHaveLength(8)
  expect(service.world.fs.topicSubscriptions.size).toBe(4)
})

test('a listing goes one level down, and an older answer does not replace a newer one', async () => {
  const {fs, go, names, rules} = await openHome()
  // The recursive load of home fills its direct subfolders, such as Photos. What lies a level
  // deeper is known by name only and stays pending.
  expect(names(`${home}/Photos`)).toContain('harbour.png')
  expect(fs().pathItems.get(`${home}/Documents/Taxes`)).toMatchObject({progress: 'pending'})
  const cat = fs().pathItems.get(`${home}/cat.png`)
  // Holds back one listing by 500 ms, so that the delete overtakes it. When the late answer
  // arrives, it must not bring notes.txt back.
  rules.hold(method('ReadList'), 500, 1)
  await go(Fs.createFolderListLoad({path: home, recursive: false}))
  await go(Fs.createDeleteFile({path: `${home}/notes.txt`}))
  await wait(500)
  expect(names()).not.toContain('notes.txt')
  expect(fs().pathItems.has(`${home}/notes.txt`)).toBe(false)
  // `toBe` compares identity: an item that hasn't changed stays the same object through the new
  // listings.
  expect(fs().pathItems.get(`${home}/cat.png`)).toBe(cat)
})

test('what is new in a folder shows, also if it changes faster than it can be listed', async () => {
  const {commit, go, names, rules} = await openHome()
  // Each listing takes 1500 ms, but a new folder comes about every 900 ms. If an answer counted
  // only while no newer listing had been asked for, nothing would show as long as the changes went
  // on. Only "a" is expected, because the listings with the later names may still be on their way.
  rules.hold(method('ReadList'), 1500)
  for (const name of ['a', 'b', 'c']) {
    await go(Fs.createNewFolderRow({parentPath: home}))
    await commit(name)
    await wait(900)
  }
  expect(names()).toContain('a')
})

test('a new folder takes neither a name that is there nor one that leads elsewhere', async () => {
  const {callsOf, commit, fs, go, names} = await openHome()
  await go(Fs.createNewFolderRow({parentPath: home}))
  // An empty name, the parent folder and a path into another folder are turned down before the
  // service is called.
  for (const name of ['', '..', 'Photos/a']) await commit(name)
  expect(callsOf(method('Open'))).toEqual([])
  await commit('Photos')
  // The refused edit stays open with its error, and the next commit goes on with that same edit.
  expect([...fs().edits.values()]).toMatchObject([{error: '"Photos" already exists.'}])
  await commit('Plans')
  expect(fs().edits.size).toBe(0)
  expect(names()).toContain('Plans')
})

test('a rename outlasts a listing, and never writes over a file', async () => {
  const {commit, fs, go, names} = await openHome()
  await go(Fs.createStartRename({path: `${home}/notes.txt`}))
  // Neither a name that is taken nor one with a slash ends the edit, and the listing that follows
  // doesn't drop it either.
  await commit('cat.png')
  await commit('a/b')
  await go(Fs.createFolderListLoad({path: home, recursive: false}))
  expect(fs().edits.size).toBe(1)
  await commit('saturday.txt')
  // One match shows two things: the new name is there, and notes.txt is not left beside it.
  expect(names().filter(name => name.endsWith('.txt'))).toEqual(['saturday.txt'])
})

test('what is uploaded shows on its way, and comes back byte for byte, once', async () => {
  const handOver = jest.spyOn(native, 'androidAddCompleteDownload').mockResolvedValue()
  const {download, fs, go, names, store} = await openHome()
  // The bytes 0 and 255 would show if the content were treated as text on its way, since 255 can't
  // occur in UTF-8.
  const content = new Uint8Array([0, 255, 7])
  deviceFiles.set('/picked/cat.png', {content, type: 'image/png'})
  await go(Fs.createUpload({localPath: '/picked/cat.png', parentPath: home}))
  // Home already has a cat.png, so the upload gets a number instead of replacing it.
  const path = `${home}/cat (1).png`
  // An upload passes through two stages: it is first written to the journal, then synced. The
  // waits of 400 and 2000 ms land in the second stage and after its end.
  expect([...fs().uploads.writingToJournal.keys()]).toEqual([path])
  const isUploading = () => store.getState().notifications.keyState.get('znfsUploading')
  await wait(400)
  expect([isUploading(), ...fs().uploads.syncingPaths]).toEqual([true, path])
  await wait(2000)
  expect([isUploading(), ...fs().uploads.syncingPaths]).toEqual([false])
  expect(names()).toContain('cat (1).png')

  const finish = Fs.createFinishedRegularDownload({
    downloadID: await download(Fs.createDownload({path})),
    mimeType: 'image/png',
  })
  // This report comes while the download is still running. It must hand nothing over, and must not
  // use up the one chance to do so.
  await go(finish)
  expect(handOver).not.toHaveBeenCalled()
  await wait(2000)
  await go(finish, finish)
  // Two reports were sent at once, but the list has a single entry. Comparing contents also proves
  // that the path handed over leads to the right file.
  expect(handOver.mock.calls.map(([{path}]) => deviceFiles.get(path)?.content)).toEqual([content])
})

// Each row gives the fate, the red bars expected and how often the photo library is asked to save.
// Only the last gets that far, since a cancelled or failed download has no file to offer.
test.each([
  ['is cancelled', [], 0],
  ['fails', ['Couldn\'t save "cat.png". The line is down.'], 0],
  ['is refused by the photos', ['Couldn\'t save "cat.png". No room.'], 1],
])('a download for the photos that %s is dismissed, and not called done', async (fate, errors, saves) => {
  const save = jest.spyOn(photoLibrary, 'saveToPhotoLibrary').mockRejectedValue(new Error('No room'))
  const {download, fs, go, redbars, rules} = await openHome()
  const downloadID = await download(Fs.createSaveMedia({path: `${home}/cat.png`}))
  // After 700 ms the transfer is under way but not done, so the cancel or the failure hits it in
  // the middle.
  await wait(700)
  if (fate === 'is cancelled') await go(Fs.createCancelDownload({downloadID}))
  if (fate === 'fails') rules.fail('zarnith.1.remote.downloadFile', 'scgeneric', 'The line is down', 1)
  await wait(2000)
  await go(
    Fs.createFinishedDownloadWithIntent({downloadID, downloadIntent: 'camera-roll', mimeType: 'image/png'})
  )
  expect(save).toHaveBeenCalledTimes(saves)
  expect(redbars()).toEqual(errors)
  // The entry is gone whichever way it ended.
  expect(fs().downloads.state.size).toBe(0)
  // Asking for the same thing again takes the old red bar away at once, before the new download
  // has come to an end.
  await go(Fs.createSaveMedia({path: `${home}/cat.png`}))
  expect(redbars()).toEqual([])
  save.mockRestore()
})

test('a red bar outlasts what works elsewhere, and goes when the same does', async () => {
  const {go, redbars, rules} = await openHome()
  const remove = (folder: string) => go(Fs.createDeleteFile({path: `${home}/${folder}/old.txt`}))
  // One failure each for a delete and for a status load, so two unrelated red bars are up
  // together.
  rules.fail(method('Remove'), 'scgeneric', 'In use', 1)
  rules.fail(method('GetDownloadStatus'), 'scgeneric', 'Busy', 1)
  await go(Fs.createLoadDownloadStatus())
  await remove('Photos')
  expect(redbars()).toHaveLength(2)
  // The same file name in another folder is a different wish, so this success leaves the bar about
  // Photos alone. The status load clears only its own.
  await remove('Documents')
  await go(Fs.createLoadDownloadStatus())
  expect(redbars()).toEqual(['Couldn\'t delete "old.txt". In use.'])
  rules.fail(method('Remove'), 'scgeneric', 'Busy', 1)
  await remove('Photos')
  // The same delete has now failed for two different reasons, and both bars stand. One success
  // then clears the pair.
  expect(redbars()).toHaveLength(2)
  await remove('Photos')
  expect(redbars()).toEqual([])

  const copyTo = (folder: string) => go(Fs.createCopy({destinationParentPath: `${home}/${folder}`}))
  await go(Fs.createSetMoveOrCopySource({path: `${home}/cat.png`}))
  rules.fail(method('CopyRecursive'), 'scgeneric', 'No room', 1)
  await copyTo('Photos')
  // For a copy the destination counts as well: success in Documents says nothing about the failure
  // in Photos.
  await copyTo('Documents')
  expect(redbars()).toEqual(['Couldn\'t copy "cat.png": No room.'])
  await copyTo('Photos')
  expect(redbars()).toEqual([])
})

test('of shared files, each is saved or named with its reason, and the folder is not blamed', async () => {
  const {fs, go, names, redbars} = await openHome()
  // Of the three sources, cat.png clashes with the file in home, gone.png is not on the device,
  // and new.png can be saved.
  for (const path of ['/shared/cat.png', '/shared/new.png'])
    deviceFiles.set(path, {content: new Uint8Array(1), type: 'image/png'})
  const source = ['cat', 'gone', 'new'].map(name => ({originalPath: `/shared/${name}.png`}))
  await go(Fs.createSetIncomingShareSource({source}), Fs.createCopy({destinationParentPath: home}))
  expect(names()).toContain('new.png')
  // A dot doesn't match a line break, so the pattern asks for one bar of exactly two lines, one
  // for each file that failed.
  expect(redbars()).toEqual([expect.stringMatching(/^.*"cat.png".*exists.*\n.*"gone.png".*$/)])
  expect(fs().softErrors.pathErrors.size).toBe(0)
})

test('a file that is moved leaves its folder, but stays where its name is taken', async () => {
  const {go, names, redbars} = await openHome()
  const photos = `${home}/Photos`
  const place = async (file: string, how: typeof Fs.createMove | typeof Fs.createCopy) => {
    await go(Fs.createSetMoveOrCopySource({path: `${home}/${file}`}), how({destinationParentPath: photos}))
    // Lists both folders anew, so that the result rests on what the service holds and not on what
    // the client assumed.
    await go(Fs.createFolderListLoad({path: home, recursive: true}))
    return [home, photos].filter(folder => names(folder).includes(file))
  }
  expect(await place('notes.txt', Fs.createMove)).toEqual([photos])
  expect(redbars()).toEqual([])
  // The copy puts a cat.png into Photos, so the move after it finds the name taken and the file
  // must still be in both places.
  await place('cat.png', Fs.createCopy)
  expect(await place('cat.png', Fs.createMove)).toEqual([home, photos])
  expect(redbars()).toEqual([expect.stringMatching(/^Couldn't move "cat.png".*exists/)])
  await place('by-the-reeds.m4a', Fs.createMove)
  // Moving another file succeeds, but the bar about cat.png remains. It goes when cat.png itself
  // can be moved, once the copy in the way has been deleted.
  expect(redbars()).toHaveLength(1)
  await go(Fs.createDeleteFile({path: `${photos}/cat.png`}))
  expect(await place('cat.png', Fs.createMove)).toEqual([photos])
  expect(redbars()).toEqual([])
})

test('failures land on the path, on its folder, or in a red bar; an ignore that fails is undone', async () => {
  const {fs, go, redbars, rules} = await openHome()
  rules.fail('zarnith.1.favorite.favoriteIgnore', 'scapinetworkerror', 'No route', 1)
  await go(
    Fs.createLoadPathMetadata({path: `${home}/nothing`}),
    Fs.createLoadPathMetadata({path: '/zarnith/private/bob/diary.txt'}),
    Fs.createFavoriteIgnore({path: '/zarnith/private/alice,bob'})
  )
  // The missing file is marked by its own path, but the one without access by its folder:
  // `diary.txt` leads to an entry for `/zarnith/private/bob`.
  expect(fs().softErrors).toEqual({
    pathErrors: new Map([[`${home}/nothing`, 'non-existent']]),
    tlfErrors: new Map([['/zarnith/private/bob', 'no-access']]),
  })
  expect(redbars()).toEqual(['Couldn\'t ignore "alice,bob". You are offline.'])
  // The folder isn't left marked as ignored when the service has refused.
  expect(fs().tlfs.private.get('alice,bob')?.isIgnored).toBe(false)
})

test('a conflict counts as resolved also when the connection was lost before the answer', async () => {
  const {go, redbars, rules, service} = await openHome()
  await go(Fs.createStartManualConflictResolution({tlfPath: '/zarnith/private/alice,carol'}))
  const copies = () => [...service.world.fs.tlfs.keys()].filter(path => path.includes('conflicted copy'))
  const [localViewTlfPath = ''] = copies()
  // The answer is held for a minute, so the connection is sure to drop before it comes.
  rules.hold(method('FinishResolvingConflict'), 60_000, 1)
  await go(Fs.createFinishManualConflictResolution({localViewTlfPath}))
  service.drop()
  await wait(3000)
  // The first entry guards the test itself: had no conflicted copy been made, the path would be
  // empty and the other two would prove nothing.
  expect([localViewTlfPath, copies(), redbars()]).toEqual([expect.stringMatching(/./), [], []])
})

test('a folder opens again as soon as anything in it can be read', async () => {
  const {fs, go, rules} = await openHome()
  const load = Fs.createLoadPathMetadata({path: `${home}/cat.png`})
  rules.fail(method('Stat'), 'scsimplefsnoaccess', 'No', 1)
  await go(load)
  // The failure was met on cat.png but is noted for home, so one later success on a file inside
  // has to lift it.
  expect([...fs().softErrors.tlfErrors.keys()]).toEqual([home])
  await go({...load})
  expect(fs().softErrors.tlfErrors.size).toBe(0)
})

test('the signs of a full disk go when there is room again, or less is wanted', async () => {
  jest.spyOn(logger, 'warn').mockImplementation()
  const {fs, go, service, store} = await openHome()
  const warnBelow = async (spaceAvailableNotificationThreshold: number) => {
    await go(Fs.createSetSpaceAvailableNotificationThreshold({spaceAvailableNotificationThreshold}))
    await go(Fs.createLoadSettings())
  }
  await warnBelow(100)
  // Returns two separate signs: the banner for little space, and the badge for none. The service
  // calls itself out of space only at 0 bytes.
  const signsWith = async (localDiskBytesAvailable: number) => {
    const prefetchProgress = fs().overallSyncStatus.syncingFoldersProgress
    const status = {localDiskBytesAvailable, outOfSyncSpace: !localDiskBytesAvailable, prefetchProgress}
    service.world.push('zarnith.1.NotifyFS.FSOverallSyncStatusChanged', {status})
    await wait()
    return [fs().overallSyncStatus.showingBanner, store.getState().notifications.keyState.get('outOfSpace')]
  }
  expect(await signsWith(99)).toEqual([true, false])
  expect(await signsWith(0)).toEqual([true, true])
  // Exactly 100 bytes at a threshold of 100 is enough; the banner needs less than that.
  expect(await signsWith(100)).toEqual([false, false])
  expect(await signsWith(99)).toEqual([true, false])
  // No new status is pushed here. With 99 bytes still free, lowering the threshold to 50 must take
  // the banner away by itself.
  await warnBelow(50)
  expect(fs().overallSyncStatus.showingBanner).toBe(false)
  expect(await signsWith(49)).toEqual([true, false])
})

test('a transfer that does not even start says why', async () => {
  const {callsOf, go, redbars} = await openHome()
  // Overrides the permission granted before each test, so the download has to stop before the
  // service is called.
  jest.spyOn(photoLibrary, 'requestPhotoLibraryPermission').mockResolvedValue(false)
  await go(Fs.createDownload({path: `${home}/cat.png`}))
  await go(Fs.createUpload({localPath: '/picked/cat.png', parentPath: '/zarnith/public/bob'}))
  expect(callsOf(method('StartDownload'))).toEqual([])
  expect(redbars()).toEqual([
    'Couldn\'t download "cat.png". Unable to acquire storage permissions.',
    'Couldn\'t upload "cat.png". This folder can only be read.',
  ])
})

test('a finished download does not hide the next one of its file', async () => {
  const {download, fs} = await openHome()
  const path = `${home}/cat.png`
  await download(Fs.createDownload({path}))
  await wait(2000)
  // The first download is finished but not dismissed, so two entries now share one path. The
  // intent has to come from the one that is running, not from the first match.
  await download(Fs.createShareNative({path}))
  expect(getDownloadIntent(path, fs().downloads, fs().pathItemActionMenu)).toBe('share')
})

test('a folder outside the lists keeps its name when ignoring it fails', async () => {
  const {fs, go, rules} = await openHome()
  rules.fail('zarnith.1.favorite.favoriteIgnore', 'scgeneric', 'No', 1)
  await go(Fs.createFavoriteIgnore({path: '/zarnith/public/carol'}))
  // The folder is known only through the ignore, so undoing that must leave a whole entry with its
  // name, not a bare flag.
  expect(fs().tlfs.public.get('carol')).toMatchObject({isIgnored: false, name: 'carol'})
})

test('downloads that a restart of the service cuts off are told of', async () => {
  const {download, go, redbars, service} = await openHome()
  await download(Fs.createDownload({path: `${home}/notes.txt`}))
  await download(Fs.createSaveMedia({path: `${home}/cat.png`}))
  // Emptying the downloads and dropping the connection together stand for a restart: the client
  // reconnects to a service that knows neither transfer.
  service.world.fs.downloads.clear()
  service.drop()
  await wait(5000)
  await go(Fs.createLoadDownloadStatus())
  // Sorted because the two messages come by different ways: the menu's download is given up when
  // the status changes, the regular one when the next status load misses it.
  expect([...redbars()].sort()).toEqual([
    'The download of cat.png was interrupted.',
    'The download of notes.txt was interrupted.',
  ])
})
