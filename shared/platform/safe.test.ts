/*
 * Writes and reads texts through a mocked secure store that refuses values above 2048 bytes. That
 * forces long ones into pieces, and the map shows which entries are left behind.
 */
import {setItemAsync} from 'expo-secure-store'
import {readSafe, writeSafe} from './safe'

const mockItems = new Map<string, string>()

jest.mock('expo-secure-store', () => ({
  deleteItemAsync: async (key: string) => void mockItems.delete(key),
  getItemAsync: async (key: string) => mockItems.get(key) ?? null,
  setItemAsync: jest.fn(async (key: string, value: string) => {
    if (new TextEncoder().encode(value).length > 2048) throw new Error('Too big')
    mockItems.set(key, value)
  }),
}))

const short = '{"alice":"On my way"}'
const long = JSON.stringify({alice: 'On my way to the pier. '.repeat(500)})
/**
 * "x🌊é" is three characters in seven bytes, so the text has 12012 characters and takes 24 pieces
 * of up to 512.
 */
const longest = JSON.stringify({alice: 'x🌊é'.repeat(4000)})

test('a phone that takes only small values keeps long texts, too, and nothing of what they replace', async () => {
  for (const text of [short, long, longest, long, short, '']) {
    await writeSafe(text)
    expect(await readSafe()).toBe(text)
  }
  // Both sides have been used by then, and their pieces must be gone.
  expect([...mockItems]).toEqual([['unsent', '']])
})

test.each([short, long])(
  'the text before stays whole when the next can’t be written to its end',
  async before => {
    await writeSafe(before)
    const write = jest.mocked(setItemAsync)
    const {length} = write.mock.calls
    const works = write.getMockImplementation()
    write.mockImplementation(async (...item) => {
      // The first call tries the text whole and is refused, four pieces follow, and the fifth
      // fails. The entry "unsent" hasn't been touched by then.
      if (write.mock.calls.length > length + 5) throw new Error('Full')
      await works?.(...item)
    })
    await expect(writeSafe(longest)).rejects.toThrow('Full')
    write.mockImplementation(works)
    expect(await readSafe()).toBe(before)
    await writeSafe('')
    expect(mockItems.size).toBe(1)
  }
)

test('a text that has lost a piece is given up, and the next one is kept', async () => {
  await writeSafe(long)
  // The piece written last, as a map keeps its order.
  const lost = [...mockItems.keys()].filter(name => name !== 'unsent').at(-1) ?? ''
  mockItems.delete(lost)
  expect(await readSafe()).toBe('')
  await writeSafe(longest)
  expect(await readSafe()).toBe(longest)
})
