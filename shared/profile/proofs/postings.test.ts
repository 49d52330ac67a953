import {postingOf} from './postings'

test.each([
  ['http', 'http'],
  ['https', 'https'],
  ['web', 'https'],
] as const)('the files of a "%s" proof open over %s', (platform, scheme) => {
  expect(postingOf(platform, 'site.example', 'proof')?.places?.map(({url}) => url)).toEqual([
    `${scheme}://site.example/zarnith.txt`,
    `${scheme}://site.example/.well-known/zarnith.txt`,
  ])
})
