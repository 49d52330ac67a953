/// <reference types="expo/types/metro-require" />
import type {ComponentType} from 'react'

/** A part of the gallery. Each file in `sections` has one as its default export; there is no other list. */
export interface Section {
  Samples: ComponentType
  title: string
}

const files = require.context('./sections')

export const sections = files
  .keys()
  .map(file => files<{default: Section}>(file).default)
  .sort((a, b) => a.title.localeCompare(b.title))
