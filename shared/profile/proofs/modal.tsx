import type {ReactNode} from 'react'
import {Banner, Box, CancelLink, ErrorBanner, Modal} from '@/common-adapters'
import {createCancelAddProof} from '@/constants/actions/profile'
import {createClearModals} from '@/constants/actions/route-tree'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'

interface Props {
  /** One above the other, where the thumb is. */
  buttons: ReactNode
  children: ReactNode
  error?: string
  isLocked?: boolean
  onCancel?: () => void
  /** Just above the buttons. */
  warning?: string
}

/** The frame of the pages about one proof. */
export const ProofModal = ({buttons, children, error, isLocked, onCancel, warning}: Props) => {
  const styles = useStyles()
  return (
    <Modal
      banners={<ErrorBanner error={error} />}
      footer={{content: <Box style={styles.buttons}>{buttons}</Box>, hideBorder: true}}
      header={{
        hideBorder: true,
        leftButton: onCancel && <CancelLink isLocked={isLocked} onClick={onCancel} />,
      }}
    >
      <Box style={styles.body}>{children}</Box>
      {!!warning && <Banner color="yellow">{warning}</Banner>}
    </Modal>
  )
}

/** Gives up the proof, and closes the pages that have led to it. */
export const useCancelProof = () => {
  const dispatch = useDispatch()
  return () => {
    dispatch(createCancelAddProof())
    dispatch(createClearModals())
  }
}

const useStyles = styleSheetCreate(() => ({
  body: {
    alignSelf: 'stretch',
    flexGrow: 1,
    gap: globalMargins.small,
    justifyContent: 'center',
    padding: globalMargins.small,
  },
  buttons: {alignSelf: 'stretch', gap: globalMargins.tiny},
}))
