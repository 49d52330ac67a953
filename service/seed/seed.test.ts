/*
 * Checks the seeded texts against the seeded files, so that neither can be renamed alone.
 */
import {textOf} from '../chat/messages'
import {fileAt} from '../fs/tree'
import {createService} from '../service'

test('every path in a message leads to a file', () => {
  const {world} = createService()
  const paths = [...world.chat.conversations.values()].flatMap(({messages}) =>
    messages.flatMap(({body}) => textOf(body).match(/\/zarnith\/\S+/g) ?? [])
  )
  // Without this, a seed with no paths would pass unnoticed.
  expect(paths).not.toEqual([])
  for (const path of paths) expect(fileAt(world, path, 'alice').content.length).toBeGreaterThan(0)
})
