/*
 * Holds only what the user has typed and leaves loading and the choice of action to its caller.
 * The text shown is the typed one, else the stored one, and Save is on only when a stored text is
 * there and the two differ.
 */
import {type ReactNode, useState} from 'react'
import {Box2, CancelLink, ErrorBanner, footerWith, LabeledInput, Modal, Text} from '@/common-adapters'
import {globalMargins} from '@/styles'
import type {Action} from '@/util/action'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'

interface Props {
  /** Says what an empty text means. */
  emptyNote?: string
  label: string
  maxLength: number
  /** Shown until there is a stored text. */
  pending: ReactNode
  rowsMax: number
  save: (text: string) => Action
  /**
   * Undefined means not there yet, while an empty string is a stored text that can be edited.
   */
  stored?: string
  title: ReactNode
}

/** A modal for one text, which closes when that is saved. */
export const TextEditor = ({emptyNote, label, maxLength, pending, rowsMax, save, stored, title}: Props) => {
  const {close} = useNavigate()
  const [typed, setTyped] = useState<string>()
  const {error, submit, waiting} = useDialogCall(save, close)
  // `??` keeps an emptied field empty: with 'Hi' stored and '' typed the text is '', which
  // differs, so it can be saved.
  const text = typed ?? stored ?? ''
  return (
    <Modal
      banners={<ErrorBanner error={error} />}
      footer={footerWith({
        disabled: stored === undefined || text === stored,
        label: 'Save',
        onClick: () => submit(text),
        waiting,
      })}
      header={{leftButton: <CancelLink isLocked={waiting} onClick={close} />, title}}
    >
      {stored === undefined ? (
        pending
      ) : (
        <Box2 direction="vertical" gap="tiny" style={{padding: globalMargins.small}}>
          <LabeledInput
            autoFocus
            multiline
            maxLength={maxLength}
            placeholder={label}
            rowsMax={rowsMax}
            rowsMin={3}
            value={text}
            onChangeText={setTyped}
          />
          {!text && !!emptyNote && <Text type="BodySmall">{emptyNote}</Text>}
        </Box2>
      )}
    </Modal>
  )
}
