import type {ReactNode} from 'react'
import {Box2, Button, ErrorBanner, Modal, useModalHeaderTitleAndCancel} from '@/common-adapters'
import type {ButtonProps} from '@/common-adapters/buttons/button'
import {globalMargins, styleSheetCreate} from '@/styles'
import type {Wish} from '@/util/carry-out'
import {useDialogCall} from '@/util/use-dialog-call'
import {useNavigate} from '@/util/use-navigate'

/** `wish` is what confirming asks for; there is none as long as the form isn't complete. */
export const useRepoDialog = (wish: Wish | false) => {
  const {close} = useNavigate()
  const {error, submit, waiting} = useDialogCall((asked: Wish) => asked, close)
  return {close, confirm: wish ? () => submit(wish) : undefined, error, waiting}
}

interface Props extends ReturnType<typeof useRepoDialog> {
  button: Pick<ButtonProps, 'label' | 'type'>
  children: ReactNode
  title?: string
}

export const RepoDialog = ({button, children, close, confirm, error, title, waiting}: Props) => {
  const styles = useStyles()
  return (
    <Modal
      banners={<ErrorBanner error={error} />}
      footer={{
        content: (
          <Box2 fullWidth direction="horizontal" gap="tiny">
            <Button disabled={waiting} label="Cancel" style={styles.button} type="Dim" onClick={close} />
            <Button
              {...button}
              disabled={!confirm}
              style={styles.button}
              waiting={waiting}
              onClick={confirm}
            />
          </Box2>
        ),
      }}
      header={useModalHeaderTitleAndCancel(title, close, waiting)}
      scrollViewContainerStyle={[styles.body, waiting && styles.locked]}
    >
      {children}
    </Modal>
  )
}

const useStyles = styleSheetCreate(() => ({
  body: {gap: globalMargins.small, padding: globalMargins.small},
  button: {flex: 1},
  locked: {pointerEvents: 'none'},
}))
