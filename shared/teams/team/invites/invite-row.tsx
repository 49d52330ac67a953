/*
 * Shows one pending invitation with its label and role, and lets it be cancelled from a menu; the
 * row dims while the call runs and shows a banner if it fails.
 */
import {Avatar, ErrorBanner, Text} from '@/common-adapters'
import {createRemovePendingInvite} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {InviteInfo} from '@/constants/teams/invites'
import {typeToLabel} from '@/constants/teams/roles'
import {formatPhoneNumber} from '@/util/phone-numbers'
import {useCall} from '@/util/use-call'
import {MoreButton} from '../../common/more-button'
import {Row} from '../../common/row'

/**
 * The first non-empty value wins, so an empty username falls through to the name. The phone number
 * is expected without its plus sign, which is put in front before formatting.
 */
export const labelOfInvite = ({email, name, phone, username}: InviteInfo) =>
  username || name || email || (phone && formatPhoneNumber(`+${phone}`))

export const InviteRow = ({invite, teamID}: OfTeam & {invite: InviteInfo}) => {
  const {error, submit, waiting} = useCall(() => createRemovePendingInvite({inviteID: invite.id, teamID}))
  const whole = labelOfInvite(invite)
  // Splits a trailing bracket off the label: "Mum (work phone)" gives "Mum" and "work phone".
  // Without a match, exec returns null, the empty array leaves both undefined, the label falls
  // back to the whole text and the second line holds just the role.
  const [, label = whole, subLabel] = /^(.+?) \((.+)\)$/.exec(whole) ?? []
  return (
    <>
      <Row
        after={
          <MoreButton
            items={[{danger: true, icon: 'iconfont-remove', onClick: () => submit(), title: 'Cancel invite'}]}
          />
        }
        before={<Avatar size={32} username={invite.username} />}
        isDimmed={waiting}
      >
        <Text lineClamp={1} type="BodySemibold">
          {label}
        </Text>
        <Text type="BodySmall">{[subLabel, typeToLabel[invite.role]].filter(Boolean).join(' · ')}</Text>
      </Row>
      <ErrorBanner error={error} />
    </>
  )
}
