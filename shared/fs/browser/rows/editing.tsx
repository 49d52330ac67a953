import {Box2, Button, Icon, PlainInput, useLock} from '@/common-adapters'
import {createCommitEdit, createDiscardEdit, createSetEditName} from '@/constants/actions/fs'
import {commitEditWaitingKey} from '@/constants/fs/ids'
import type {EditID} from '@/constants/fs/path-items'
import {useColors} from '@/styles'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {RowFrame} from './row-frame'

interface Props {
  autoFocus: boolean
  editID: EditID
  onFocus: () => void
}

/** The row in which a new folder, or a new name, is typed. */
export const Editing = ({autoFocus, editID, onFocus}: Props) => {
  const colors = useColors()
  const dispatch = useDispatch()
  const edit = useSelector(state => state.fs.edits.get(editID))
  const isCommitting = useAnyWaiting(commitEditWaitingKey)
  const isShut = useLock(isCommitting)
  if (!edit) return null
  const isRename = edit.type === 'rename'
  const submit = () => {
    if (!isCommitting) dispatch(createCommitEdit({editID}))
  }
  const cancel = () => {
    if (!isShut) dispatch(createDiscardEdit({editID}))
  }
  return (
    <RowFrame
      action={
        <Box2 noShrink alignItems="center" direction="horizontal" gap="xtiny">
          <Button
            small
            label={edit.error ? 'Retry' : isRename ? 'Save' : 'Create'}
            waiting={isCommitting}
            onClick={submit}
          />
          <Icon
            color={isShut ? colors.black_20 : colors.black_50}
            fontSize={22}
            hint="Discard"
            padding="tiny"
            type={isRename ? 'iconfont-close' : 'iconfont-trash'}
            onClick={cancel}
          />
        </Box2>
      }
      icon={<Icon type="icon-folder-32" />}
      statusIcon={<Icon sizeType="Small" type={isRename ? 'iconfont-edit' : 'iconfont-add'} />}
    >
      <PlainInput
        selectTextOnFocus
        aria-label="Name"
        autoFocus={autoFocus}
        placeholder={edit.originalName}
        textType="BodySemibold"
        value={edit.name}
        onChangeText={name => dispatch(createSetEditName({editID, name}))}
        onEnterKeyDown={submit}
        onFocus={onFocus}
        onKeyPress={({nativeEvent}) => nativeEvent.key === 'Escape' && cancel()}
      />
    </RowFrame>
  )
}
