/*
 * Offers the retention policies in a menu, and saves a choice at once or sends it through a
 * warning first. Policies are weighed by how long messages really live, so an inherited one is
 * resolved to the team's before it is compared, given a timer icon or passed to the warning. What
 * gets saved is the choice as made, so inheriting stays inheriting.
 */
import {Box2, DropdownButton, Icon, Text, useMenu} from '@/common-adapters'
import {baseRetentionPolicies, type RetentionPolicy, retentionPolicies} from '@/constants/teams/retention'
import {useColors} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {
  policyEquals,
  policyInForce,
  policyToComparable,
  policyToLabel,
  type RetentionEntityType,
} from './policies'

interface Props {
  entityType: RetentionEntityType
  policy: RetentionPolicy
  saveRetentionPolicy: (policy: RetentionPolicy) => void
  teamPolicy?: RetentionPolicy
}

/** A choice that deletes messages sooner has to be confirmed. */
export const RetentionPicker = ({entityType, policy, saveRetentionPolicy, teamPolicy}: Props) => {
  const colors = useColors()
  const {open} = useNavigate()
  const explodes = (one: RetentionPolicy) => policyInForce(one, teamPolicy).type === 'explode'
  const choose = (choice: RetentionPolicy) => {
    // Equality is on the stored policy and not on its effect: going from the team default to the
    // same period set explicitly is a real change and is saved.
    if (policyEquals(choice, policy)) return
    const onConfirm = () => saveRetentionPolicy(choice)
    // From 24 hours to 30 days saves at once, and so does a move between policies of equal length.
    // From 30 days to 24 hours, or from keeping forever, which compares as infinity, to 30 days,
    // goes on to the warning.
    if (policyToComparable(choice, teamPolicy) >= policyToComparable(policy, teamPolicy)) return onConfirm()
    const props = {entityType, onConfirm, policy: policyInForce(choice, teamPolicy)}
    open({props, selected: 'retentionWarning'})
  }
  const itemOf = (choice: RetentionPolicy) => ({
    icon: explodes(choice) ? ('iconfont-timer' as const) : undefined,
    isSelected: policyEquals(choice, policy),
    onClick: () => choose(choice),
    title: policyToLabel(choice, teamPolicy),
  })
  // An adhoc chat has no team, and for a small or big team the policy set here is the team's own,
  // so there is no default above it to inherit.
  const canInherit = entityType === 'channel'
  const {popup, toggleShowingPopup} = useMenu(() => ({
    items: [
      canInherit && itemOf(retentionPolicies.policyInherit),
      canInherit && 'Divider',
      ...baseRetentionPolicies.map(itemOf),
    ],
  }))
  return (
    <>
      <DropdownButton
        selected={
          <Box2 direction="horizontal" gap="tiny">
            {explodes(policy) && <Icon color={colors.black} sizeType="Small" type="iconfont-timer" />}
            <Text type="BodySemibold">{policyToLabel(policy, teamPolicy)}</Text>
          </Box2>
        }
        toggleOpen={toggleShowingPopup}
      />
      {explodes(policy) && (
        <Box2 direction="horizontal" gap="xtiny">
          <Text type="BodySmall">Participants will see their message explode.</Text>
          <Icon color={colors.black_50} sizeType="Big" type="iconfont-boom" />
        </Box2>
      )}
      {entityType === 'big team' && <Text type="BodySmall">Individual channels can override this.</Text>}
      {popup}
    </>
  )
}
