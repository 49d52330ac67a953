/*
 * Times the way of a 10,000-entry folder listing from JSON to the file store. Both sides parse the
 * same text, so the ratio shows what converting the entries and reducing them add to the parsing.
 * The reducer is given `undefined` in each round, so no round builds on the one before.
 */
import './phone'
import {createFolderListLoaded} from '@/constants/actions/fs'
import {listingToPathItems} from '@/constants/fs/convert'
import {unknownPathItem} from '@/constants/fs/path-items'
import type {RPCDirent} from '@/constants/protocol/calls/fs-records'
import {DirentType, PrefetchStatus} from '@/constants/protocol/zarnith1/enums'
import reducer from '@/reducers/fs'
import {compare} from './compare'

const path = '/zarnith/private/alice/Sightings'

/**
 * Indexes 0, 20, 40 and so on are folders, which makes 500 of 10,000; each entry is a minute older
 * than the one before.
 */
const entry = (index: number): RPCDirent => ({
  direntType: index % 20 ? DirentType.file : DirentType.dir,
  lastWriterUnverified: {username: 'alice'},
  name: `sighting-${index}.txt`,
  prefetchProgress: {bytesFetched: 0, bytesTotal: 0, endEstimate: 0, start: 0},
  prefetchStatus: PrefetchStatus.notStarted,
  size: index,
  time: 1_700_000_000_000 - index * 60_000,
  writable: true,
})

const text = JSON.stringify(Array.from({length: 10_000}, (_, index) => entry(index)))
const parse = (): RPCDirent[] => JSON.parse(text)

compare({
  // No store can do with less than to read the files and to find them by their paths.
  baseline: () => new Map(parse().map(file => [`${path}/${file.name}`, file])),
  limit: 3,
  name: 'A folder of 10,000, from the text of the service to the store',
  work: () =>
    reducer(
      undefined,
      createFolderListLoaded({path, pathItems: listingToPathItems(path, unknownPathItem, parse(), true)})
    ),
})
