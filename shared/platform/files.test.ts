import {uriOf} from './files'

test('the phone can read the type of any file from its address', () => {
  const path = "/photos/Anna's #1 (50%) ~dog!? * ü.jpg"
  const uri = uriOf(path)
  // What Android's `getFileExtensionFromUrl` accepts as a name.
  expect(uri).toMatch(/^file:\/\/\/photos\/[\w.()%-]+$/)
  expect(decodeURIComponent(uri)).toBe(`file://${path}`)
})
