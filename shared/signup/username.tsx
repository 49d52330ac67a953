import {useState} from 'react'
import {
  Banner,
  BannerParagraph,
  Box2,
  Checkbox,
  ErrorBanner,
  LabeledInput,
  Text,
  touchSlop,
} from '@/common-adapters'
import {createStartProvision} from '@/constants/actions/provision'
import {createCheckUsername, createRestartSignup} from '@/constants/actions/signup'
import {isLargeScreen} from '@/constants/platform'
import {maxUsernameLength, waitingKey} from '@/constants/signup'
import {webHost} from '@/constants/web-links'
import {SignupScreen} from '@/login/frame'
import {UserCard} from '@/login/user-card'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'

const Taken = ({username}: {username: string}) => {
  const dispatch = useDispatch()
  const logIn = {
    onClick: () => dispatch(createStartProvision({initUsername: username})),
    text: `log in as ${username}`,
  }
  return (
    <Banner color="blue" onClick={logIn.onClick}>
      <BannerParagraph
        bannerColor="blue"
        content={['Sorry, this username is already taken. Did you mean to ', logIn, '?']}
      />
    </Banner>
  )
}

export const EnterUsername = () => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const {username: initialUsername, usernameError, usernameTaken} = useSelector(({signup}) => signup)
  const waiting = useAnyWaiting(waitingKey)
  const [text, setText] = useState(initialUsername)
  const [hasAccepted, setHasAccepted] = useState(false)
  const username = text.trim()
  const disabled = !username || username === usernameTaken || !hasAccepted
  const submit = () => {
    if (disabled || waiting) return
    setText(username)
    dispatch(createCheckUsername({username}))
  }
  return (
    <SignupScreen
      banners={
        <>
          {!!usernameTaken && <Taken username={usernameTaken} />}
          <ErrorBanner error={usernameError} />
        </>
      }
      buttons={[{disabled, label: 'Continue', onClick: submit, type: 'Success', waiting}]}
      isLocked={waiting}
      title="Create account"
      onBack={() => {
        dispatch(createRestartSignup())
        close()
      }}
    >
      <UserCard avatarSize={isLargeScreen ? 96 : 64}>
        <LabeledInput
          autoFocus
          disabled={waiting}
          maxLength={maxUsernameLength}
          placeholder="Pick a username"
          value={text}
          onChangeText={setText}
          onEnterKeyDown={submit}
        />
        <Text type="BodySmall">Your username is unique and can not be changed in the future.</Text>
        <Box2 fullWidth direction="vertical">
          <Checkbox
            checked={hasAccepted}
            label="I accept the Zarnith Acceptable Use Policy"
            onCheck={setHasAccepted}
          />
          <Text
            style={roomBelow}
            type="BodySmallPrimaryLink"
            onClickURL={`https://${webHost}/docs/acceptable-use-policy`}
          >
            (Read it here)
          </Text>
        </Box2>
      </UserCard>
    </SignupScreen>
  )
}

// Above it is the switch.
const missing = 2 * touchSlop(20).bottom
const roomBelow = {marginBottom: -missing, paddingBottom: missing}
