import {startUpConstants} from '../constants'
import type {World} from '../world'

/** Puts what a phone's native module knows at the start into the page, ahead of all scripts. */
export const withConstants = (page: string, world: World) => {
  const json = JSON.stringify(startUpConstants(world)).replaceAll('<', '\\u003c')
  const element = `<script type="application/json" id="zarnith-constants">${json}</script>`
  return page.replace(/<head[^>]*>/, head => head + element)
}
