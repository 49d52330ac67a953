import {colorSchemeOf} from '@/engine/zn/color-scheme'
import {colors, darkColors} from '@/styles/colors'
import {startUpConstants} from '../constants'
import type {World} from '../world'

/** The empty page is in the user's theme, or it would flash until the client has drawn something. */
const ground = ({gui}: World) => {
  const scheme = colorSchemeOf(gui.get('ui.darkMode')?.s)
  return `<style>:root{color-scheme:${scheme};background:light-dark(${colors.white},${darkColors.white})}</style>`
}

/** Puts what a phone's native module knows at the start into the page, ahead of all scripts. */
export const withConstants = (page: string, world: World) => {
  const json = JSON.stringify(startUpConstants(world)).replaceAll('<', '\\u003c')
  const element = `<script type="application/json" id="zarnith-constants">${json}</script>`
  return page.replace(/<head[^>]*>/, head => head + ground(world) + element)
}
