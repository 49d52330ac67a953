/*
 * Checks path and folder names, the sync icons of paths, and file sizes in words. The icon tests
 * build a folder with makeTlf, giving just the part under test, and keep the daemon's status
 * unknown.
 */
import {folderNameWithoutUsers, tlfToPreferredOrder} from './folder-names'
import {unknownPathItem} from './path-items'
import {escapePath, stringToPath} from './paths'
import {humanReadableFileSize} from './sizes'
import {getPathStatusIconInMergeProps, unknownZnfsDaemonStatus} from './status'
import {makeTlf} from './tlfs'

test('paths are put into one form, and into links', () => {
  // Text without a leading slash is no path, while a lone slash loses its end and becomes empty.
  expect(['x', '/', '/zarnith//team///'].map(stringToPath)).toEqual([undefined, '', '/zarnith/team'])
  expect(escapePath('/zarnith/private/a,b#c/my file')).toBe('zarnith://private/a%2Cb%23c/my%20file')
})

test.each([
  ['w,me#r', 'me,w#r', 'w#r'],
  ['w#r,me', 'w#me,r', 'w#r'],
  ['w#me', 'w#me', 'w'],
  ['w,me (a copy)', 'me,w (a copy)', 'w'],
])('the folder %s is %s to me, and %s without me', (name, preferred, without) => {
  // In the last row the preferred name keeps the suffix, but the name without me loses it.
  expect(tlfToPreferredOrder(name, 'me')).toBe(preferred)
  expect(folderNameWithoutUsers(name, new Set(['me']))).toBe(without)
})

test('a synced folder covers what is in it, but not its neighbour of a longer name', () => {
  const tlf = makeTlf({syncConfig: {enabledPaths: ['/zarnith/team/t/maps'], mode: 'partial'}})
  // The item is a copy, because the shared record itself stands for one that hasn't been loaded.
  const iconOf = (path: string) =>
    getPathStatusIconInMergeProps(
      unknownZnfsDaemonStatus,
      tlf,
      {...unknownPathItem},
      new Set(),
      `/zarnith/team/t/${path}`
    )
  expect(['maps/a', 'maps2'].map(iconOf)).toEqual(['awaiting-to-sync', 'online-only'])
})

test('a folder in conflict is marked itself, and in it only what waits for that', () => {
  const tlf = makeTlf({
    conflictState: {
      localViewTlfPaths: [],
      resolvingConflict: false,
      stuckInConflict: true,
      type: 'manual-server-view',
    },
  })
  // Both files lie in the stuck folder, but the set passed below holds just the first.
  const [folder, waiting, other] = ['/zarnith/team/t', '/zarnith/team/t/a', '/zarnith/team/t/b']
  const iconOf = (path: string) =>
    getPathStatusIconInMergeProps(unknownZnfsDaemonStatus, tlf, unknownPathItem, new Set([waiting]), path)
  expect([folder, waiting, other].map(iconOf)).toEqual(['uploading-stuck', 'uploading-stuck', 'online-only'])
})

test('sizes', () => {
  // 1536 bytes are 1.5 KB and round up to 2. One byte short of a megabyte still counts in KB,
  // hence 1024 KB.
  expect([0, 1023, 1536, 2 ** 20 - 1, 2 ** 40].map(humanReadableFileSize)).toEqual([
    '',
    '1023 B',
    '2 KB',
    '1024 KB',
    '1 TB',
  ])
})
