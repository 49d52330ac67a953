/*
 * Shows a team's card as the header of a menu that has no items: name, member count or a private
 * note, description, public admins and buttons. The owner holds `visible`; the ways out through
 * "View team" and an admin's name dispatch their navigation and then call `onHidden`. The join
 * button is there only while the store gives the user no role in the team. It has its own request
 * state, which it joins with the pending requests in the store.
 */
import {useEffect, useState} from 'react'
import {createShowUserProfile} from '@/constants/actions/profile'
import {createClearModals} from '@/constants/actions/route-tree'
import {createCheckRequestedAccess, createJoinTeam, createShowTeamByName} from '@/constants/actions/teams'
import {getRole} from '@/constants/teams/permissions'
import {getTeamID} from '@/constants/teams/selectors'
import {joinTeamWaitingKey} from '@/constants/teams/waiting-keys'
import {waitingKey} from '@/constants/tracker'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {describeMemberCount} from '@/util/words'
import {WaitingButton} from '../buttons/waiting-button'
import {FloatingMenu} from '../floating-menu'
import {OpenMeta} from '../labels/usual-metas'
import {Box2} from '../layout/box'
import {ErrorLine} from '../notices/error-text'
import {Text} from '../text/text'
import {NameWithIcon} from './name-with-icon'
import {ConnectedUsernames} from './usernames'

interface CardProps {
  description: string
  /** Anybody may join. */
  isOpen: boolean
  /**
   * Zero counts as "not known" when the description is empty, too.
   */
  membersCount: number
  name: string
  /**
   * Called by the menu when it is left, and by the card itself after it has sent the user
   * elsewhere.
   */
  onHidden: () => void
  publicAdmins: ReadonlyArray<string>
}

/** Tells what a team is to someone who may not be in it, and lets them in if it can. */
export const TeamInfo = ({visible, ...card}: CardProps & {visible: boolean}) => (
  <FloatingMenu header={<Card {...card} />} items={[]} visible={visible} onHidden={card.onHidden} />
)

const Card = ({description, isOpen, membersCount, name, onHidden, publicAdmins}: CardProps) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // Nothing says outright that a team is private; it is inferred from having neither members nor a
  // description. With 0 and '' the private note is shown, but with 0 and 'Chess club' the count is
  // described as usual.
  const isPrivate = !membersCount && !description
  // Whatever shows the card may be older.
  const inTeam = useSelector(state => getRole(state, getTeamID(state, name.toLowerCase())) !== 'none')
  // Modals are cleared before the team is shown, so that the clearing comes too early to touch
  // what the second action opens.
  const viewTeam = () => {
    dispatch(createClearModals())
    dispatch(createShowTeamByName({teamname: name}))
    onHidden()
  }
  // Unlike `viewTeam`, this leaves open modals as they are.
  const showProfile = (username: string) => {
    dispatch(createShowUserProfile({username}))
    onHidden()
  }
  return (
    <Box2 alignItems="center" alignSelf="center" direction="vertical" gap="tiny" style={styles.card}>
      <NameWithIcon
        metaOne={isOpen && <OpenMeta />}
        metaTwo={
          <Text center type="BodySmall">
            {isPrivate
              ? 'This team is private. Admins will decide if they can let you in.'
              : describeMemberCount(membersCount)}
          </Text>
        }
        size="small"
        teamname={name}
        title={name}
      />
      {!!description && (
        <Text center selectable lineClamp={20} type="Body">
          {description}
        </Text>
      )}
      <WaitingButton label="View team" mode="Secondary" waitingKey={waitingKey} onClick={viewTeam} />
      {!inTeam && <JoinButton isOpen={isOpen} name={name} />}
      {publicAdmins.length > 0 && (
        <Text center type="BodySmall">
          Public admins:{' '}
          <ConnectedUsernames
            type="BodySmallBold"
            usernames={publicAdmins}
            onUsernameClicked={showProfile}
            withProfileCardPopup={false}
          />
        </Text>
      )}
    </Box2>
  )
}

/**
 * Mounted only for those outside the team, so what it remembers is lost once the store knows a
 * role and the button goes.
 */
const JoinButton = ({isOpen, name}: Pick<CardProps, 'isOpen' | 'name'>) => {
  const dispatch = useDispatch()
  const [hasAsked, setAsked] = useState(false)
  // The pending set is asked in lower case: 'Acme' is looked up as 'acme'. The join call below
  // gets the name as written.
  const isPending = useSelector(({teams}) => teams.teamAccessRequestsPending.has(name.toLowerCase()))
  // Only a success marks the team as asked. After a failure the button keeps its label and its
  // click, so the user can try again with the error shown below it.
  const {error, submit} = useCall(() => createJoinTeam({teamname: name}), {onSuccess: () => setAsked(true)})
  // Runs on mount and not on each render, as `dispatch` is the only dependency.
  useEffect(() => {
    dispatch(createCheckRequestedAccess())
  }, [dispatch])
  // Either source is enough: a request made just now, or one the store lists as pending. It also
  // takes the click away, so a second request can't be sent from here.
  const hasRequested = hasAsked || isPending
  return (
    <>
      <WaitingButton
        label={hasRequested ? 'Requested!' : isOpen ? 'Join team' : 'Request to join'}
        mode={hasRequested ? 'Secondary' : 'Primary'}
        type={isOpen ? 'Success' : 'Default'}
        waitingKey={joinTeamWaitingKey}
        onClick={hasRequested ? undefined : () => submit()}
      />
      <ErrorLine center error={error} />
    </>
  )
}

/**
 * React Native counts padding as part of the width, so both sides' padding is added to leave 225
 * for the content.
 */
const useStyles = styleSheetCreate(() => ({
  card: {maxWidth: 225 + 2 * globalMargins.small, padding: globalMargins.small},
}))
