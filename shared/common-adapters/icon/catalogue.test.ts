/*
 * Holds the catalogue against the image files on disk and against the table and the name check
 * made for the client.
 */
import {existsSync} from 'node:fs'
import {join} from 'node:path'
import {iconMeta} from '../../../images'
import {describePicture, glyphs, otherPictures, picturesWithTwin} from './catalogue'
import {isValidIconType} from './meta'

const pictures = [...otherPictures, ...picturesWithTwin.flatMap(({dark, name}) => [name, dark])]

test('every name of the catalogue can be drawn', () => {
  expect([glyphs.length, pictures.length, picturesWithTwin.length]).toEqual([188, 929, 291])
  // Two runs that overlap would give two glyphs one code point, and the set would be smaller than
  // the list.
  expect(new Set(glyphs.map(({charCode}) => charCode)).size).toBe(188)
  // A picture counts as missing without its file, or with a size of 0, which is what a name gets
  // when no size is known for it. The path is relative to the directory the tests run in.
  const missing = pictures.filter(name => {
    const {extension, height, imagesDir, width} = describePicture(name)
    return !height || !width || !existsSync(join('images', imagesDir, `${name}.${extension}`))
  })
  expect(missing).toEqual([])
})

test.each([
  ['iconfont-add', {charCode: 0xe900, gridSize: 16}],
  ['iconfont-new', {charCode: 0xe946, gridSize: 16}],
  ['iconfont-nav-2-fm', {charCode: 0xe9ce, gridSize: 24}],
  ['iconfont-caret-right', {charCode: 0xe90d, gridSize: 8}],
  ['icon-folder-16', {height: 16, imagesDir: 'icons', nameDark: 'icon-dark-folder-16', width: 16}],
  ['icon-follow-me-32', {height: 32, width: 32}],
  ['icon-fancy-email-sent-144-x-48', {height: 48, width: 144}],
  ['icon-phone-success-background-10-48', {height: 48, width: 48}],
  ['icon-message-exploding-260', {extension: 'gif'}],
  ['release-5.2.0-bots', {extension: 'png', imagesDir: 'releases'}],
])('%s', (name, entry) => {
  expect(iconMeta(name)).toEqual(expect.objectContaining(entry))
})

// Near misses: `phone-revoke-background` ends at size 64, `GPG-export` is written in capitals, and
// `follow-me-32` has no dark twin.
test.each([
  '',
  'constructor',
  'icon-phone-revoke-background-1-96',
  'icon-gpg-export',
  'icon-dark-follow-me-32',
])('"%s" is no icon', name => {
  expect(isValidIconType(name)).toBe(false)
})
