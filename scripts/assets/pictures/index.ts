import type {Drawing} from '../art'
import {banners} from './banners'
import {deviceIcons} from './devices'
import {files} from './files'
import {logos} from './logos'
import {patterns} from './patterns'
import {people} from './people'
import {posters} from './posters'
import {scenes} from './scenes'
import {tools} from './tools'

const drawings: Record<string, Drawing> = {
  ...banners,
  ...deviceIcons,
  ...files,
  ...logos,
  ...patterns,
  ...people,
  ...posters,
  ...scenes,
  ...tools,
}

/** Subjects that differ only in the screen they were made for share a drawing. */
export const drawingOf = (subject: string) => drawings[subject.replace(/^icon-|-(?:desktop|mobile)$/g, '')]
