import {type ReactNode, useState} from 'react'
import {Checkbox, ConfirmModal, Text} from '@/common-adapters'
import {globalStyles} from '@/styles'

interface Props {
  /** Goes on from "I understand that". */
  consequence: string
  children: ReactNode
  footnote?: string
  header: ReactNode
  onCancel: () => void
  onConfirm: () => void
  question: string
}

/** A warning that can be confirmed only by somebody who says that they have understood it. */
export const AcknowledgedWarning = ({
  children,
  consequence,
  footnote,
  header,
  onCancel,
  onConfirm,
  question,
}: Props) => {
  const [understands, setUnderstands] = useState(false)
  return (
    <ConfirmModal
      content={
        <>
          <Text center type="Body">
            {children}
          </Text>
          <Checkbox
            checked={understands}
            label={`I understand that ${consequence}`}
            labelSubtitle={footnote}
            style={globalStyles.fullWidth}
            onCheck={setUnderstands}
          />
        </>
      }
      header={header}
      onConfirmDeactivated={!understands}
      prompt={question}
      onCancel={onCancel}
      onConfirm={onConfirm}
    />
  )
}
