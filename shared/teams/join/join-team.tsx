/*
 * Lets the user type a team name or token and asks to join with it. The answer arrives in the
 * store: an error becomes a banner above the input, while success swaps the form for a closing
 * screen. That screen has two forms, one for a user who is in at once and one for a request that
 * waits for an admin.
 */
import {useState} from 'react'
import {shallowEqual} from 'react-redux'
import {Box2, CancelLink, ErrorBanner, footerWith, Icon, Modal, NewInput, Text} from '@/common-adapters'
import {createJoinTeam} from '@/constants/actions/teams'
import type {ScreenProps} from '@/constants/routes/route-table'
import {joinTeamWaitingKey} from '@/constants/teams/waiting-keys'
import {globalMargins} from '@/styles'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {upperFirst} from '@/util/words'
import {Centered, Success} from './success'

/**
 * An empty `teamname` falls back to the words "the team", so the sentence still reads whole.
 */
const RequestSent = ({teamname}: {teamname: string}) => (
  <Centered>
    <Icon type="icon-illustration-teams-zen-460-96" />
    <Text center type="Body">
      {'Your request was sent to the admins of '}
      {teamname ? <Text type="BodySemibold">{teamname}</Text> : 'the team'}
      {". Hang tight, you'll get notified as soon as you're let in."}
    </Text>
  </Centered>
)

export const JoinTeam = ({route}: ScreenProps<'teamJoinTeamDialog'>) => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  // The route's name only seeds the field; a later change of the parameter does not overwrite what
  // was typed.
  const [name, setName] = useState(route.params?.initialTeamname ?? '')
  // Until then the store tells of an earlier request.
  const [hasAsked, setAsked] = useState(false)
  const waiting = useAnyWaiting(joinTeamWaitingKey) && hasAsked
  // The selector builds a new object on each run, so `shallowEqual` is needed to avoid a render
  // after every store change.
  const {error, isIn, success, teamname} = useSelector(
    ({teams}) => ({
      error: teams.errorInTeamJoin,
      isIn: teams.teamJoinSuccessOpen,
      success: teams.teamJoinSuccess,
      teamname: teams.teamJoinSuccessTeamName,
    }),
    shallowEqual
  )
  const submit = () => {
    // The Enter key calls this as well as the button, so the guard here is what stops a second
    // request while one is running.
    if (waiting) return
    // Spaces are trimmed only on sending: " acme " stays as typed in the field but goes out as
    // "acme".
    dispatch(createJoinTeam({teamname: name.trim()}))
    setAsked(true)
  }
  if (hasAsked && success)
    return (
      <Modal
        footer={footerWith({label: 'Close', onClick: close, type: 'Dim'})}
        header={{hideBorder: true, title: isIn ? undefined : 'Request sent'}}
      >
        {isIn ? <Success teamname={teamname} /> : <RequestSent teamname={teamname} />}
      </Modal>
    )
  return (
    <Modal
      banners={hasAsked && <ErrorBanner error={upperFirst(error)} />}
      footer={footerWith({label: 'Continue', onClick: submit, waiting})}
      header={{leftButton: <CancelLink isLocked={waiting} onClick={close} />, title: 'Join a team'}}
    >
      <Box2 direction="vertical" gap="tiny" style={{padding: globalMargins.small}}>
        <NewInput
          autoFocus
          autoCapitalize="none"
          autoCorrect={false}
          placeholder="Token or team name"
          value={name}
          onChangeText={text => setName(text.toLowerCase())}
          onEnterKeyDown={submit}
        />
        <Text type="BodySmall">Examples: zarnithfriends, stellar.public, etc.</Text>
      </Box2>
    </Modal>
  )
}
