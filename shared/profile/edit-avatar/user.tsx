/*
 * Lets users replace their own avatar in a modal. The picture, the placing and the upload are left
 * to useAvatar, whose results are spread over the modal's banner, footer and body. A successful
 * save closes the page.
 */
import {Box, ErrorBanner, footerWith, Modal, useModalHeaderTitleAndCancel} from '@/common-adapters'
import {createUploadAvatar} from '@/constants/actions/profile'
import type {PickedItem} from '@/platform/types'
import {globalMargins} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {CropArea} from './crop-area'
import {useAvatar} from './use-avatar'

export const UserAvatarUpload = ({image}: {image?: PickedItem}) => {
  const {close} = useNavigate()
  // Since isOptional isn't set, the picker opens at once when no image was given, and the page
  // closes if nothing is picked.
  const {area, button, error} = useAvatar({createSave: createUploadAvatar, image, onSaved: close})
  return (
    <Modal
      banners={<ErrorBanner error={error} />}
      footer={footerWith({...button, label: 'Save'})}
      header={useModalHeaderTitleAndCancel('Upload avatar', close, button.waiting)}
    >
      <Box style={body}>
        <CropArea {...area} isRound />
      </Box>
    </Modal>
  )
}

const body = {alignSelf: 'stretch', gap: globalMargins.medium, padding: globalMargins.medium} as const
