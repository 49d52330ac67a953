/*
 * Lists what else can be sent from the input. The payment entries open the wallet's form, the
 * location entry opens a screen of its own, and the command entries only put the beginning of a
 * command into the input, for the user to finish.
 */
import {FloatingMenu} from '@/common-adapters'
import {createSetUnsentText} from '@/constants/actions/chat'
import {createOpenSendRequestForm} from '@/constants/actions/wallets'
import {getParticipantInfo, shouldShowWalletsIcon} from '@/constants/chat'
import {useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useNavigate} from '@/util/use-navigate'
import type {MenuProps} from './menu-props'

/** Payments, places and commands. */
export const MoreMenuPopup = ({conversationIDKey, focusInput, onHidden}: MenuProps) => {
  const dispatch = useDispatch()
  const {open} = useNavigate()
  // The first participant other than the user: for alice among ['alice', 'bob'] it is 'bob'.
  // Without wallets, or with nobody else there, it is undefined and both payment entries drop out.
  const payee = useSelector(state =>
    shouldShowWalletsIcon(state, conversationIDKey)
      ? getParticipantInfo(state, conversationIDKey).name.find(name => name !== state.config.username)
      : undefined
  )
  // Returns the handler, so that calling it while the list is built opens nothing yet.
  const onLumens = (to: string, isRequest: boolean) => () =>
    dispatch(createOpenSendRequestForm({isRequest, recipientType: 'zarnithUser', to}))
  // The text travels through the store rather than straight into the field. '/giphy ' ends with a
  // space so that the search words can follow at once, while '/' waits for a command's name.
  const onSlashPrefill = (text: string) => () => {
    focusInput()
    dispatch(createSetUnsentText({conversationIDKey, text: new HiddenString(text)}))
  }
  const onLocation = () => open({props: {conversationIDKey}, selected: 'chatLocationPreview'})
  return (
    <FloatingMenu
      closeOnSelect
      visible
      items={[
        !!payee && {
          icon: 'iconfont-stellar-send',
          onClick: onLumens(payee, false),
          title: 'Send Lumens (XLM)',
        },
        !!payee && {
          icon: 'iconfont-stellar-request',
          onClick: onLumens(payee, true),
          title: 'Request Lumens (XLM)',
        },
        {icon: 'iconfont-gif', onClick: onSlashPrefill('/giphy '), subTitle: '/giphy', title: 'Share a GIF'},
        {
          icon: 'iconfont-coin-flip',
          onClick: onSlashPrefill('/flip '),
          subTitle: '/flip',
          title: 'Flip a coin',
        },
        {icon: 'iconfont-location', onClick: onLocation, subTitle: '/location', title: 'Share your location'},
        {icon: 'iconfont-ellipsis', onClick: onSlashPrefill('/'), subTitle: '/...', title: 'Other commands'},
      ]}
      onHidden={onHidden}
    />
  )
}
