/*
 * Shows a link's displayed form beside its punycode form and asks whether to open it. Of the three
 * strings in the params two are for reading, and url is the one handed to openWebURL. Confirming
 * opens it and then closes the dialog; cancelling just closes.
 */
import {AsWritten, ConfirmModal} from '@/common-adapters'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useColors} from '@/styles'
import {openWebURL} from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'

/** Comes before a link whose letters can pass for others. */
export const PunycodeLinkWarning = ({route}: ScreenProps<'chatConfirmNavigateExternal'>) => {
  const {display, punycode, url} = route.params
  const colors = useColors()
  const {close} = useNavigate()
  return (
    <ConfirmModal
      confirmText="Yes, open in browser"
      description={
        <>
          The link you clicked on appears to be <AsWritten>{display}</AsWritten>, but actually points to{' '}
          <AsWritten>{punycode}</AsWritten>.
        </>
      }
      icon="iconfont-open-browser"
      iconColor={colors.red}
      prompt="Open URL?"
      onCancel={close}
      onConfirm={() => {
        openWebURL(url)
        close()
      }}
    />
  )
}
