// Writes shared/common-adapters/emoji/emoji.json from the published data of Unicode Emoji 15.0. Only a new
// version of that data calls for it: `npx tsx scripts/emoji.ts`.

import {execFileSync} from 'node:child_process'
import {mkdtempSync, rmSync, writeFileSync} from 'node:fs'
import {tmpdir} from 'node:os'
import path from 'node:path'

interface Published {
  category: string
  name: string
  obsoleted_by?: string
  short_names: string[]
  skin_variations?: {[tones: string]: {unified: string}}
  sort_order: number
  unified: string
}

const source = 'emoji-datasource@15.0.1'

// It holds sheets of pictures besides, too many to install it everywhere for one file.
const download = (): Published[] => {
  const folder = mkdtempSync(path.join(tmpdir(), 'emoji-'))
  try {
    const name = execFileSync('npm', ['pack', '--silent', source], {cwd: folder, encoding: 'utf8'}).trim()
    return JSON.parse(
      execFileSync('tar', ['-xzOf', name, 'package/emoji.json'], {
        cwd: folder,
        encoding: 'utf8',
        maxBuffer: 1e8,
      })
    )
  } finally {
    rmSync(folder, {recursive: true})
  }
}

const characters = (unified: string) =>
  String.fromCodePoint(...unified.split('-').map(code => Number.parseInt(code, 16)))

/** "1" where one person takes a skin tone; two people together, where each has one of their own. */
const persons = ({skin_variations: tones = {}}: Published) => {
  const together = tones['1F3FB-1F3FC']
  if (together) return characters(together.unified.replace(/-1F3F[BC]/g, ''))
  return tones['1F3FB'] ? '1' : '-'
}

const describe = (emoji: Published) =>
  [
    characters(emoji.unified),
    emoji.short_names.join(','),
    persons(emoji),
    emoji.obsoleted_by ? characters(emoji.obsoleted_by) : '-',
    emoji.name,
  ].join(' ')

const categories = [
  'Smileys & Emotion',
  'Animals & Nature',
  'Food & Drink',
  'Activities',
  'Travel & Places',
  'Objects',
  'Symbols',
  'Flags',
  'Component',
]

const emoji = download().sort((a, b) => a.sort_order - b.sort_order)
const groups = Object.fromEntries(
  categories.map(category => [
    category,
    emoji
      // People and their hands show feelings too.
      .filter(one => (one.category === 'People & Body' ? 'Smileys & Emotion' : one.category) === category)
      .map(describe),
  ])
)
const target = path.join(__dirname, '../shared/common-adapters/emoji/emoji.json')
writeFileSync(target, `${JSON.stringify(groups, undefined, 2)}\n`)
