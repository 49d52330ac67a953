import {NavigationContainer} from '@react-navigation/native'
import {act, fireEvent, render, renderHook, screen} from '@testing-library/react-native'
import {Profiler, type ReactNode} from 'react'
import {SafeAreaProvider} from 'react-native-safe-area-context'
import {Provider} from 'react-redux'
import {startClient, wait} from '@/app/testing'
import {AutoMaxSizeImage, NativeImage} from '@/common-adapters'
import {WithPopups} from '@/common-adapters/testing'
import * as Fs from '@/constants/actions/fs'
import {createSwitchTab} from '@/constants/actions/route-tree'
import {makeActionForOpenPathInFilesTab as openPath} from '@/constants/fs/open-path'
import {getPathItem} from '@/constants/fs/path-items'
import {pathToRPCPath} from '@/constants/fs/rpc-paths'
import {makeTlf} from '@/constants/fs/tlfs'
import {emptyDownloadState} from '@/constants/fs/transfers'
import {OpenFlags, ZnfsOnlineStatus} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import * as native from '@/engine/native-module'
import * as photoLibrary from '@/platform/photo-library'
import {getVisibleScreen} from '@/router-v2/navigation'
import {RNApp} from '@/router-v2/rn-app'
import type {Action} from '@/util/action'
import {deviceFiles} from '../../service/device-files'
import {ResetParticipantsBanner} from './banner/reset-banner'
import {Still} from './browser/rows/still'
import {PathItemAction, useFsFileContext} from './common'
import {FilePreviewView} from './filepreview/view'
import {Footer} from './footer'

jest.mock('@/platform/app-events')

const home = '/zarnith/private/alice'
const [cat, notes] = [`${home}/cat.png`, `${home}/notes.txt`]
const method = (name: string) => `zarnith.1.SimpleFS.simpleFS${name}`

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(photoLibrary, 'requestPhotoLibraryPermission').mockResolvedValue(true)
})

const start = (hasScreens = false) => {
  const client = startClient({hasScreens})
  const go = async (...actions: Action[]) => {
    for (const action of actions) {
      act(() => void client.store.dispatch(action))
      await wait()
    }
  }
  return {...client, fs: () => client.store.getState().fs, go, rules: client.service.rules}
}

const openApp = async () => {
  const client = start(true)
  render(
    <Provider store={client.store}>
      <RNApp />
    </Provider>
  )
  await wait(100)
  await client.go(createSwitchTab({tab: 'tabs.fsTab'}))
  return client
}

const frame = {height: 840, width: 412, x: 0, y: 0}

/** For a piece of a screen, with alice's folder listed. */
const prepare = async () => {
  const client = start()
  await wait(100)
  await client.go(Fs.createFolderListLoad({path: home, recursive: false}))
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={client.store}>
      <SafeAreaProvider initialMetrics={{frame, insets: {bottom: 0, left: 0, right: 0, top: 0}}}>
        <NavigationContainer>
          <WithPopups>{children}</WithPopups>
        </NavigationContainer>
      </SafeAreaProvider>
    </Provider>
  )
  return {...client, wrapper}
}

/** Lets the screens answer each step of a transfer. */
const pass = async (ms: number) => {
  for (let passed = 0; passed < ms; passed += 100) await wait(100)
}

const press = async (text: string) => {
  fireEvent.press(screen.getByText(text))
  await wait()
}

test('a service that starts anew is asked for all that was subscribed to, once', async () => {
  const {go, service} = await openApp()
  await go(openPath(home))
  const {pathSubscriptions, topicSubscriptions} = service.world.fs
  const counts = () => [
    [...pathSubscriptions.values()].map(({path, topic}) => `${path} ${topic}`).sort(),
    topicSubscriptions.size,
  ]
  const before = counts()
  for (const hasForgotten of [false, true]) {
    if (hasForgotten)
      for (const subscriptions of [pathSubscriptions, topicSubscriptions]) subscriptions.clear()
    service.drop()
    await pass(5000)
    expect(counts()).toEqual(before)
  }
})

test('a folder shows before its subscription is answered, and misses no change until then', async () => {
  const {fs, go, rules, service} = await openApp()
  const listed = () => {
    const folder = getPathItem(fs().pathItems, home)
    return folder.type === 'folder' ? [...folder.children] : []
  }
  rules.delays.set(method('SubscribePath'), 5000)
  await go(openPath(home))
  await wait(1000)
  expect(listed()).toContain('Photos')
  await service.act('alice', method('Open'), {
    dest: pathToRPCPath(`${home}/Meanwhile`),
    flags: OpenFlags.directory,
    opID: 'a',
  })
  await wait(1000)
  expect(listed()).not.toContain('Meanwhile')
  await wait(5000)
  expect(listed()).toContain('Meanwhile')
})

test('a picture that is ready late closes no screen that has come above it', async () => {
  const {go, rules} = await openApp()
  rules.hold(method('GetGUIFileContext'), 1000, 1)
  await go(openPath(cat), openPath('/zarnith/team'))
  await pass(1500)
  expect(getVisibleScreen()).toMatchObject({name: 'fsRoot', params: {path: '/zarnith/team'}})
})

test('the public banner can be closed above another folder, and is back after a private one', async () => {
  const {go} = await openApp()
  const warning = /Everything you upload in here/
  await go(openPath(home), openPath('/zarnith/public/alice'))
  fireEvent.press(screen.getByLabelText('Close'))
  await wait()
  expect(screen.queryByText(warning)).toBeNull()
  await go(openPath(home), openPath('/zarnith/public/alice'))
  expect(screen.queryByText(warning)).not.toBeNull()
})

test('a step of a download or an upload draws no other row again', async () => {
  const {go, wrapper} = await prepare()
  const uploaded = `${home}/new.png`
  const drawn = new Set<string>()
  render(
    <>
      {[cat, notes, uploaded, `${home}/Photos`].map(path => (
        <Profiler key={path} id={path} onRender={() => drawn.add(path)}>
          <Still path={path} />
        </Profiler>
      ))}
      <Footer path={home} />
    </>,
    {wrapper}
  )
  const drawnBy = async (action: Action) => {
    drawn.clear()
    await go(action)
    await pass(3000)
    return [...drawn]
  }
  expect(await drawnBy(Fs.createDownload({path: cat}))).toEqual([cat])
  deviceFiles.set('/picked/new.png', {content: new Uint8Array(1), type: 'image/png'})
  expect(await drawnBy(Fs.createUpload({localPath: '/picked/new.png', parentPath: home}))).toEqual([uploaded])
})

test('a download whose type is not to be had reaches the system before it fades', async () => {
  const handOver = jest.spyOn(native, 'androidAddCompleteDownload').mockResolvedValue()
  jest.spyOn(logger, 'error').mockImplementation()
  const {fs, go, rules, wrapper} = await prepare()
  rules.fail(method('GetGUIFileContext'), 'scapinetworkerror', 'No route', 0)
  render(<Footer path={home} />, {wrapper})
  await go(Fs.createDownload({path: cat}))
  await pass(6000)
  expect(handOver.mock.calls).toMatchObject([[{mime: 'application/octet-stream', title: 'cat.png'}]])
  expect(fs().downloads.regularDownloads).toHaveLength(1)
  await pass(3000)
  expect(fs().downloads.regularDownloads).toEqual([])
})

test('a failed download does not fade, and an overdue upload has no time left', async () => {
  const {callsOf, go, rules, wrapper} = await prepare()
  const states = [{...emptyDownloadState, done: true, downloadID: 'd', error: 'Torn'}]
  rules.answers.set(method('GetDownloadStatus'), {regularDownloadIDs: ['d'], states})
  rules.answers.set(method('GetDownloadInfo'), {filename: 'cat.png', path: {path: '/private/alice/cat.png'}})
  render(<Footer path={home} />, {wrapper})
  await go(
    Fs.createJournalUpdate({endEstimate: Date.now() + 3000, syncingPaths: [notes], totalSyncingBytes: 9}),
    Fs.createZnfsDaemonOnlineStatusChanged({onlineStatus: ZnfsOnlineStatus.offline})
  )
  expect(screen.queryByText(/ left$/)).not.toBeNull()
  await pass(7000)
  expect(screen.queryByText('Encrypting and uploading 1 files...')).not.toBeNull()
  expect(screen.queryByText(/ left$/)).toBeNull()
  expect(callsOf(method('DismissDownload'))).toEqual([])
})

describe('the menu', () => {
  const openMenu = async (size: number) => {
    const client = await prepare()
    const {root} = client.service.world.fs.tlfs.get(home) ?? {}
    const file = {content: new Uint8Array(size), type: 'image/png'}
    root?.children.set('big.png', {file, time: 1, writer: 'alice'})
    render(
      <PathItemAction clickable={{type: 'icon'}} initView="root" mode="row" path={`${home}/big.png`} />,
      client
    )
    fireEvent.press(screen.getByLabelText('More actions'))
    await pass(200)
    return client
  }
  /** Rows that have just changed take no tap. */
  const pressSettled = async (text: string) => {
    await pass(300)
    await press(text)
  }

  test('asks about a large file, and gives a running download up only for one that has started', async () => {
    const {callsOf} = await openMenu(50 * 2 ** 20 + 1)
    await pressSettled('Save')
    expect(screen.queryByText('You are about to download a 50 MB file.')).not.toBeNull()
    expect(callsOf(method('StartDownload'))).toEqual([])
    for (const text of ['Yes, continue', 'Share...', 'Send to another app']) await pressSettled(text)
    expect(callsOf(method('CancelDownload'))).toEqual([])
    await pressSettled('Yes, continue')
    expect(callsOf(method('CancelDownload'))).toHaveLength(1)
    expect(screen.queryByText('Send to another app')).not.toBeNull()
  })

  test('is closed for good when its row is handed another file', async () => {
    await openMenu(1)
    expect(screen.queryByText('Save')).not.toBeNull()
    for (const path of [cat, `${home}/big.png`]) {
      screen.rerender(<PathItemAction clickable={{type: 'icon'}} initView="root" mode="row" path={path} />)
      await pass(200)
      expect(screen.queryByText('Save')).toBeNull()
    }
  })

  test('that is closed before its download has started leaves none behind', async () => {
    const {fs, rules, service} = await openMenu(1)
    rules.hold(method('StartDownload'), 500, 1)
    await pressSettled('Save')
    await press('Cancel')
    await pass(1000)
    expect([fs().pathItemActionMenu.downloadID, service.world.fs.downloads.size]).toEqual([null, 0])
  })
})

test('an address that keeps failing is asked for a few times, and never logged', async () => {
  const log = jest.spyOn(logger, 'info')
  const {callsOf, fs, wrapper} = await prepare()
  const {result} = renderHook(() => useFsFileContext(notes), {wrapper})
  for (let tries = 0; tries < 6; tries++) {
    await wait()
    act(() => result.current.onUrlError(JSON.stringify({uri: fs().fileContext.get(notes)?.url})))
  }
  expect(callsOf(method('GetGUIFileContext'))).toHaveLength(4)
  expect(log.mock.calls.join()).toContain('urlError')
  expect(log.mock.calls.join()).not.toContain('token=')
})

test('a file opens as it is, and then stays until it is asked for anew, or can no longer be had', async () => {
  jest.spyOn(NativeImage, 'getSize').mockImplementation(async (_uri, onSize) => onSize(64, 64))
  const {go, service, wrapper} = await prepare()
  const load = () => go(Fs.createLoadPathMetadata({path: cat}), Fs.createLoadFileContext({path: cat}))
  const change = () => {
    const file = service.world.fs.tlfs.get(home)?.root.children.get('cat.png')
    if (file) file.time += 60_000
    return load()
  }
  await load()
  const onUrlError = jest.fn()
  const view = (isLatest: boolean) => (
    <FilePreviewView isLatest={isLatest} path={cat} onUrlError={onUrlError} />
  )
  const {rerender} = render(view(false), {wrapper})
  const picture = () => screen.UNSAFE_getByType(AutoMaxSizeImage).props
  const known = picture().source
  await change()
  const first = picture().source
  expect(first).not.toBe(known)
  rerender(view(true))
  await change()
  expect(picture().source).toBe(first)
  await press('Reload')
  const second = picture().source
  expect(second).not.toBe(first)
  expect(screen.queryByText('Reload')).toBeNull()

  act(() => picture().onError())
  expect(onUrlError).toHaveBeenCalledTimes(1)
  expect(picture().source).toBe(second)
  await load()
  expect(picture().source).not.toBe(second)
})

test.each([
  ['t1', 1],
  ['', 0],
])('with the team id "%s" there are %i ways to let somebody back in', async (teamId, count) => {
  const {go, wrapper} = await prepare()
  const tlfPath = '/zarnith/private/alice,oskar'
  await go(Fs.createLoadedAdditionalTlf({tlf: makeTlf({resetParticipants: ['oskar'], teamId}), tlfPath}))
  render(<ResetParticipantsBanner path={tlfPath} />, {wrapper})
  expect(screen.queryByText("View oskar's profile")).not.toBeNull()
  expect(screen.queryAllByText('Let oskar back in')).toHaveLength(count)
})
