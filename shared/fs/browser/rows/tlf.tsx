/*
 * Draws rows for top-level folders and for the lists that hold them. Each component builds a path
 * from its props, then leaves the layout to StillCommon and the tap to useOpen. Only Tlf has a
 * menu, can be disabled in the picker, and loads metadata.
 */
import {Text} from '@/common-adapters'
import {defaultPath, type FsPath, pathConcat, type TlfType, tlfTypeAndNameToPath} from '@/constants/fs/paths'
import {hideOrDisableInDestinationPicker} from '@/constants/fs/transfers'
import {useSelector} from '@/util/container'
import {TlfInfoLine, useFsPathMetadata, useTlfOf} from '../../common'
import {StillCommon} from './row-frame'
import {type InPicker, useOpen} from './use-open'

/** Stands for all private, public or team folders. */
export const TlfListRow = ({destinationPickerIndex, tlfType}: InPicker & {tlfType: TlfType}) => {
  const path = pathConcat(defaultPath, tlfType)
  return (
    <StillCommon path={path} onOpen={useOpen(path, true, destinationPickerIndex)}>
      <Text type="BodySemibold">{tlfType}</Text>
    </StillCommon>
  )
}

/**
 * A hook can't be called conditionally, but a component can be rendered conditionally. Mounting
 * this one loads and subscribes for synced folders only, and unmounting it ends the subscription.
 */
const FsPathMetadataLoader = ({path}: {path: FsPath}) => {
  useFsPathMetadata(path)
  return null
}

interface TlfProps extends InPicker {
  mixedMode?: boolean
  name: string
  tlfType: TlfType
}

export const Tlf = ({destinationPickerIndex, mixedMode, name, tlfType}: TlfProps) => {
  const path = tlfTypeAndNameToPath(tlfType, name)
  // Each mode but 'disabled' counts, not just 'enabled'.
  const isSynced = useTlfOf(path).syncConfig.mode !== 'disabled'
  const disabled = useSelector(state =>
    hideOrDisableInDestinationPicker(tlfType, name, state.config.username, destinationPickerIndex)
  )
  // In the picker a disabled folder gets no handler at all. Outside it useOpen ignores this
  // argument.
  const onOpen = useOpen(path, !disabled, destinationPickerIndex)
  return (
    <StillCommon
      hasMenu
      destinationPickerIndex={destinationPickerIndex}
      faded={disabled}
      mixedMode={mixedMode}
      path={path}
      onOpen={onOpen}
    >
      {isSynced && <FsPathMetadataLoader path={path} />}
      <Text lineClamp={1} type="BodySemibold">
        {name}
      </Text>
      <TlfInfoLine mixedMode={mixedMode} mode="row" path={path} />
    </StillCommon>
  )
}
