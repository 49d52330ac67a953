/*
 * Fills `world.git.repos` with a fixed table of sample repositories. Each entry becomes a `Repo`
 * whose files bear the pusher's name and a time counted back from the moment of seeding. Teams are
 * looked up by name, so they must be in the world before this runs.
 */
import {day} from '@/util/time-units'
import {type Contents, folderOf} from '../fs/seed'
import {idOf} from '../id'
import {teamNamed} from '../teams/state'
import type {Seed} from '../world'

/**
 * `daysAgo` may be a fraction: 0.2 is 4.8 hours ago.
 */
interface Seeded {
  channel?: string
  daysAgo: number
  files: Contents
  name: string
  pusher: string
  /** Without one, it is the pusher's own. */
  team?: string
}

/**
 * Gives an object with one file, to be spread into a folder's contents. Equal keys would replace
 * each other there, so each commit of a folder needs its own message.
 */
const commit = (message: string, change: string) => ({
  [`.znfs_autogit_commit_${idOf(message, 20)}`]: () => ({
    content: new TextEncoder().encode(`${message}\n\n${change}\n`),
    type: 'text/plain',
  }),
})

const repos: ReadonlyArray<Seeded> = [
  {
    daysAgo: 3,
    files: {
      'README.md': 'How I like my shell and my editor.\n',
      shell: {'aliases.txt': 'tides = open the table\n'},
    },
    name: 'dotfiles',
    pusher: 'alice',
  },
  {
    channel: 'design',
    daysAgo: 0.2,
    files: {'README.md': 'The colours and symbols of our maps.\n', 'colours.txt': 'wet slate #4a5866\n'},
    name: 'map-styles',
    pusher: 'bob',
    team: 'lantern',
  },
  {
    daysAgo: 20,
    files: {'2026.md': '- January: something short\n- February: the one we gave up on\n'},
    name: 'reading-list',
    pusher: 'nadia',
    team: 'bookclub',
  },
  {
    channel: 'gauges',
    daysAgo: 48,
    files: {
      'README.md': 'Notes how high the water stands at the old pier.\n',
      'settings.txt': 'interval = 60 s\nlargest step = 20 cm\nkeep = 7 days\n',
      ...commit('Read the float once a minute', '+ interval = 60 s'),
      ...commit('Ignore gulls that sit on it', '+ largest step = 20 cm'),
      ...commit('Keep a week of readings', '+ keep = 7 days'),
    },
    name: 'tide-logger',
    pusher: 'oskar',
    team: 'tideclub',
  },
]

/**
 * A team that isn't found is no error: the repository then belongs to the pusher, as if none had
 * been named.
 */
export const seedGit: Seed = world => {
  for (const {channel, daysAgo, files, name, pusher, team} of repos)
    world.git.repos.add({
      announces: true,
      channel,
      files: folderOf(files, pusher, Date.now() - daysAgo * day),
      id: idOf(`repo ${name}`),
      lastDevice: 'work laptop',
      name,
      owner: (team && teamNamed(world, team)) || pusher,
    })
}
