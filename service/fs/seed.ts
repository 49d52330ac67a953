/*
 * Fills the world with folders to start from: private, shared, public and team ones, each showing
 * some state such as synced, stuck or read-only. The contents are written as nested literals,
 * which folderOf turns into Folder trees, while fill puts such a tree in place as the root of a
 * top-level folder. The teams must be in the world before seedFs runs, because it takes their
 * names and members from there. A large world gets ten thousand more files.
 */
import type {TlfType} from '@/constants/fs/paths'
import {hour} from '@/util/time-units'
import {typeOf} from '../chat/attachments'
import type {File} from '../chat/state'
import {draw} from '../draw'
import {readFile} from '../seed/files'
import type {Seed, World} from '../world'
import type {Entry, Folder} from './state'
import {ensureTlf, newFolder} from './tree'

/** A text is the content of a file. */
export interface Contents {
  /**
   * A nested object becomes a folder, a string a text file, and a function is called for its File
   * while the tree is built.
   */
  [name: string]: Contents | string | (() => File)
}

const cat = () =>
  draw(`<svg xmlns="http://www.w3.org/2000/svg" width="640" height="480" viewBox="0 0 160 120">
    <path d="M0 0h160v120H0z" fill="#f6d9a8"/><path d="M0 100h160v20H0z" fill="#b9794a"/>
    <path d="M100 98q30 2 24-30" fill="none" stroke="#3c4450" stroke-width="7" stroke-linecap="round"/>
    <path d="M54 102q0-46 26-46t26 46zM60 40l2-24 15 12h6l15-12 2 24a20 19 0 0 1-40 0z" fill="#3c4450"/>
    <g fill="#c9e265"><circle cx="72" cy="41" r="3.5"/><circle cx="88" cy="41" r="3.5"/></g>
    <path d="M77 48h6l-3 4z" fill="#f19a9a"/></svg>`)

const stock = (name: string) => () => readFile(name)

export const folderOf = (contents: Contents, writer: string, time: number): Folder => {
  const folder = newFolder(writer, time)
  Object.entries(contents).forEach(([name, content], index) => {
    // Each entry is seven hours older than the one before it, and a subfolder counts on from its
    // own time. Photos, at index 2, is 14 hours older than the root; gull.mp4, at index 3 inside
    // it, is another 21 hours older, so 35 in all.
    const change = {time: time - index * 7 * hour, writer}
    const file = (): Entry => {
      if (typeof content === 'object') return folderOf(content, writer, change.time)
      if (typeof content === 'function') return {...change, file: content()}
      return {...change, file: {content: new TextEncoder().encode(content), type: typeOf(name)}}
    }
    folder.children.set(name, file())
  })
  return folder
}

const fill = (
  world: World,
  type: TlfType,
  name: string,
  writer: string,
  hoursAgo: number,
  contents: Contents
) => {
  const tlf = ensureTlf(world, type, name)
  // The time is not zero, so a later write doesn't pass for the first one and makes the folder new
  // to nobody. The Tlf is returned for callers to set flags on.
  tlf.root = folderOf(contents, writer, Date.now() - hoursAgo * hour)
  return tlf
}

export const seedFs: Seed = (world, {isLarge}) => {
  const own = fill(world, 'private', 'alice', 'alice', 1, {
    'notes.txt':
      'Saturday\n\n- Ferry at 9:40, buy the ticket on board\n- Bring the long lens\n- Ask Bob about the mooring permit\n',
    'cat.png': cat,
    Photos: {
      'kingfisher.png': stock('kingfisher.png'),
      'harbour.png': stock('harbour.png'),
      'lantern.png': stock('lantern.png'),
      'gull.mp4': stock('gull.mp4'),
    },
    Documents: {
      'bird-count.pdf': stock('bird-count.pdf'),
      'mooring-permit.signed.tarnwrap': stock('mooring-permit.signed.tarnwrap'),
      Taxes: {},
    },
    'by-the-reeds.m4a': stock('by-the-reeds.m4a'),
  })
  // Contents has no form for a link, so this one is added by hand.
  own.root.children.set('latest-count', {
    linkTarget: 'Documents/bird-count.pdf',
    time: own.root.time - 90 * hour,
    writer: 'alice',
  })
  fill(world, 'private', 'alice,bob', 'bob', 3, {
    'ferry-map.png': stock('ferry-map.png'),
    'packing-list.txt': 'Tent (Bob)\nStove and gas (Alice)\nTide table\nMore biscuits than last time\n',
    Trips: {'harbour.mp4': stock('harbour.mp4')},
  }).isSynced = true
  fill(world, 'private', 'alice,carol', 'carol', 20, {
    'plum-cake.txt': 'A kilo of plums, and patience.\n',
  }).isStuck = true
  fill(world, 'private', 'alice,jun', 'jun', 240, {
    typeface: {'licence.txt': 'Draw with it what you like. Don’t sell it as your own.\n'},
  })
  // Names after the "#" may only read, so Alice can open this folder but mayWrite turns her down.
  fill(world, 'private', 'dave#alice', 'dave', 50, {
    'reading-list.txt': 'For your eyes only, and not for your pen.\n',
  })
  // Alice isn't in this name, so tlfOf refuses her.
  fill(world, 'private', 'bob', 'bob', 5, {'diary.txt': 'Nobody else gets to read this.\n'})
  fill(world, 'public', 'alice', 'alice', 200, {
    'about-me.txt': 'I count birds and draw maps. Everything here is signed by me.\n',
    'gull.png': stock('gull.png'),
  })
  // Somebody else's public folder appears among the favourites only with a standing of its own,
  // hence the entry for Alice.
  fill(world, 'public', 'bob', 'bob', 400, {'lantern.png': stock('lantern.png')}).standing.set(
    'alice',
    'favorite'
  )

  const teams = [...world.teams.values()].filter(({members}) => members.has('alice'))
  // The folders of up to three teams are 6, 36 and 66 hours old. The writer is the first member
  // besides Alice, or Alice if she is alone.
  teams.slice(0, 3).forEach(({members, name}, index) => {
    fill(world, 'team', name, [...members.keys()].find(user => user !== 'alice') ?? 'alice', 6 + index * 30, {
      'welcome.txt': `Whatever is put here, everybody in ${name} can read.\n`,
      Maps: {'ferry-map.png': stock('ferry-map.png')},
      Minutes: {'spring.txt': 'Present: nearly all.\nDecided: to meet again.\n'},
    })
  })

  if (!isLarge) return
  const sightings = Array.from({length: 10_000}, (_, index) => [
    `sighting-${index + 1}.txt`,
    `${(index % 40) + 1} gulls\n`,
  ])
  // At seven hours apiece the last of these files is 69,993 hours older than the folder, about
  // eight years.
  own.root.children.set('Sightings', folderOf(Object.fromEntries(sightings), 'alice', own.root.time))
}
