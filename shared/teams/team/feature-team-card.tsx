/*
 * Asks whether to show the team on the user's profile, and clears the wizard's "just finished"
 * flag once the card is gone. Accepting submits the publicity change; "Later" clears the flag
 * directly, and so does unmounting for whatever reason.
 */
import {useEffect} from 'react'
import {Box2, Button, ErrorBanner, Icon, Text, useLock} from '@/common-adapters'
import {createSetJustFinishedAddMembersWizard, createSetMemberPublicity} from '@/constants/actions/teams'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import {borderRadius, globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {useDispatch, useEvent} from '@/util/container'
import {useCall} from '@/util/use-call'

/** Offered once, to somebody who has just added people to the team. */
export const FeatureTeamCard = ({teamID}: OfTeam) => {
  const dispatch = useDispatch()
  const styles = useStyles()
  // Success isn't handled here: the header stops rendering the card when the team's meta says it
  // is showcased. A failure stays on the card as a banner.
  const {error, submit, waiting} = useCall(() => createSetMemberPublicity({showcase: true, teamID}))
  // Derived from the running call, so that "Later" can be disabled in step with it.
  const isShut = useLock(waiting)
  const dismiss = useEvent(() => {
    dispatch(createSetJustFinishedAddMembersWizard({justFinished: false}))
  })
  // The effect does nothing on mount and returns dismiss as its cleanup, so leaving the page
  // counts as an answer. The function has to keep its identity between renders: a new one would
  // run the old cleanup and clear the flag while the card is still on show.
  useEffect(() => dismiss, [dismiss])
  return (
    <Box2 alignItems="center" direction="vertical" gap="xtiny" style={styles.card}>
      <Icon type="icon-illustration-teams-feature-profile-460-64" />
      <Text type="BodySemibold">Feature team on your profile?</Text>
      <Text center type="BodySmall">
        So your friends or coworkers know of your team's existence.
      </Text>
      <Box2 fullWidth direction="horizontal" gap="tiny" style={styles.buttons}>
        <Button
          small
          label="Yes, feature it"
          style={globalStyles.flexOne}
          type="Success"
          waiting={waiting}
          onClick={() => submit()}
        />
        <Button
          small
          disabled={isShut}
          label="Later"
          style={globalStyles.flexOne}
          type="Dim"
          onClick={dismiss}
        />
      </Box2>
      <ErrorBanner error={error} />
    </Box2>
  )
}

/**
 * Hidden overflow clips the contents, the error banner included, to the card's rounded corners.
 */
const useStyles = styleSheetCreate(colors => ({
  buttons: {padding: globalMargins.tiny},
  card: {borderColor: colors.black_10, borderRadius, borderWidth: 1, overflow: 'hidden'},
}))
