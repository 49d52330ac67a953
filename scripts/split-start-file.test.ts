/** @jest-environment node */
import {splitBundle} from './split-start-file'

test('a bundle is cut into even scripts, and only between its modules', () => {
  const runtime = 'var __d, __r;\n'
  const modules = [1, 2, 3, 4, 5, 6].map(id => `__d(function(){\n/* Licence */\nx=\`\n${id}\`},${id},[]);\n`)
  const scripts = splitBundle([runtime, ...modules, '__r(1);'].join(''))
  // The 291 characters have thirds of 97. Modules start at 14, 59, 104, 149, 194 and 239, so two
  // fall into each script.
  expect(scripts).toEqual([
    runtime + modules.slice(0, 2).join(''),
    modules.slice(2, 4).join(''),
    `${modules.slice(4).join('')}__r(1);`,
  ])
})
