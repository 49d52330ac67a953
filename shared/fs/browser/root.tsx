import {LoadFailed, ScrollView, SectionDivider} from '@/common-adapters'
import {tlfTypes} from '@/constants/fs/paths'
import {hideOrDisableInDestinationPicker} from '@/constants/fs/transfers'
import {useSelector} from '@/util/container'
import type {FsLoad} from '../common'
import {Tlf, TlfListRow} from './rows/tlf'
import type {InPicker} from './rows/use-open'

const useRecentTlfs = (destinationPickerIndex?: number) => {
  const tlfs = useSelector(state => state.fs.tlfs)
  const username = useSelector(state => state.config.username)
  return tlfTypes
    .flatMap(tlfType => [...tlfs[tlfType]].map(([name, tlf]) => ({name, tlf, tlfType})))
    .filter(
      ({name, tlf, tlfType}) =>
        !tlf.isIgnored && !hideOrDisableInDestinationPicker(tlfType, name, username, destinationPickerIndex)
    )
    .sort((a, b) => b.tlf.tlfMtime - a.tlf.tlfMtime)
    .slice(0, 10)
}

/** The three lists of top-level folders, and the folders that have changed last. */
export const Root = ({destinationPickerIndex, favorites}: InPicker & {favorites: FsLoad}) => (
  <ScrollView style={filling}>
    <SectionDivider label={null} />
    {tlfTypes.map(tlfType => (
      <TlfListRow key={tlfType} destinationPickerIndex={destinationPickerIndex} tlfType={tlfType} />
    ))}
    <SectionDivider label="Recent folders" />
    {favorites.error && <LoadFailed error={favorites.error} what="your folders" onRetry={favorites.reload} />}
    {useRecentTlfs(destinationPickerIndex).map(({name, tlfType}) => (
      <Tlf
        key={`${tlfType}/${name}`}
        mixedMode
        destinationPickerIndex={destinationPickerIndex}
        name={name}
        tlfType={tlfType}
      />
    ))}
  </ScrollView>
)

const filling = {flex: 1, width: '100%'} as const
