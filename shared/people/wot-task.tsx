/*
 * Draws a web-of-trust notice, whose sentence and first button depend on the status. The row and
 * that button both open the vouchee's profile, while "Dismiss" goes through `useCall`, so its
 * progress and error show in the entry.
 */
import {Avatar, Button, Text} from '@/common-adapters'
import {createDismissWotNotifications} from '@/constants/actions/people'
import {createShowUserProfile} from '@/constants/actions/profile'
import type {WotUpdate} from '@/constants/people/state'
import {WotStatusType} from '@/constants/protocol/zarnith1/enums'
import {useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {Names, PeopleItem} from './item'

/** Somebody has vouched for the user, or answered the user's vouch. */
export const WotTask = ({status, vouchee, voucher}: WotUpdate) => {
  const dispatch = useDispatch()
  // Picks the face for the icon: if the user is the voucher it is the vouchee, otherwise the
  // voucher.
  const other = useSelector(({config}) => (config.username === voucher ? vouchee : voucher))
  const dismissal = useCall(() => createDismissWotNotifications({vouchee, voucher}))
  const showVouchee = () => dispatch(createShowUserProfile({username: vouchee}))
  // The enum turns the status into its name, which selects the entry. With voucher "ann", vouchee
  // "bob" and `accepted`, the text reads "bob accepted your entry into their web of trust." A
  // status without a name falls back to `none`, which leaves the entry without buttons and with
  // the text "unknown."
  const news = {
    accepted: {by: vouchee, label: 'Review claim', text: ' accepted your entry into their web of trust.'},
    none: undefined,
    proposed: {by: voucher, label: 'Review claim', text: ' submitted an entry to your web of trust.'},
    rejected: {by: vouchee, label: 'Edit claim', text: ' rejected your entry into their web of trust.'},
  }[WotStatusType[status] ?? 'none']
  return (
    <PeopleItem
      badged
      buttons={
        news && (
          <>
            <Button small label={news.label} onClick={showVouchee} />
            <Button
              small
              label="Dismiss"
              mode="Secondary"
              waiting={dismissal.waiting}
              onClick={() => dismissal.submit()}
            />
          </>
        )
      }
      error={dismissal.error}
      icon={<Avatar size={48} username={other} onClick="profile" />}
      onClick={showVouchee}
    >
      <Text type="Body">
        {news && <Names usernames={news.by} />}
        {news?.text ?? 'unknown.'}
      </Text>
    </PeopleItem>
  )
}
