import type {ComponentProps, ReactNode} from 'react'
import {BackArrow, BackLock, Box, ErrorBanner, footerWith, Icon, Modal, useLock} from '@/common-adapters'
import type {ButtonProps} from '@/common-adapters/buttons/button'
import type {IconType} from '@/common-adapters/icon'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {ModalTitle} from './modal-title'

interface Props extends OfTeam, Pick<ComponentProps<typeof Modal>, 'banners' | 'children'> {
  /** In the footer. */
  button?: ButtonProps
  error?: Error | string
  /** The body is a list that scrolls by itself. */
  isList?: boolean
  /** What runs can't be called back, so there is no way out and nothing to change until it has ended. */
  isLocked?: boolean
  /** In place of the arrow that leads back. */
  left?: ReactNode
  picture?: IconType
  right?: ReactNode
  title?: string
}

/** A modal about a team, on its own or as a step of a wizard. */
export const Step = ({
  banners,
  button,
  children,
  error,
  isList,
  isLocked,
  left,
  picture,
  right,
  teamID,
  title,
}: Props) => {
  const styles = useStyles()
  const {close} = useNavigate()
  const isShut = useLock(isLocked)
  return (
    <Modal
      banners={error ? <ErrorBanner error={error} /> : banners}
      footer={button && footerWith(button)}
      header={{
        leftButton: isShut ? <BackLock /> : (left ?? <BackArrow onClick={close} />),
        rightButton: right,
        title: title && <ModalTitle teamID={teamID} title={title} />,
      }}
      noScrollView={isList}
    >
      {picture && (
        <Box style={styles.picture}>
          <Icon type={picture} />
        </Box>
      )}
      {/* It stays a view of its own, or a phone would move the fields to another one when it is locked. */}
      <Box collapsable={false} style={[isList ? styles.list : styles.form, isLocked && styles.locked]}>
        {children}
      </Box>
    </Modal>
  )
}

const useStyles = styleSheetCreate(colors => ({
  form: {alignSelf: 'stretch', gap: globalMargins.xsmall, padding: globalMargins.small},
  list: {alignSelf: 'stretch', flex: 1, paddingTop: globalMargins.tiny},
  locked: {pointerEvents: 'none'},
  picture: {
    alignItems: 'center',
    alignSelf: 'stretch',
    backgroundColor: colors.blue,
    overflow: 'hidden',
    paddingTop: globalMargins.tiny,
  },
}))
