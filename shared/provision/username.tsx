import {useState} from 'react'
import {Banner, BannerParagraph, ErrorBanner, LabeledInput, Text} from '@/common-adapters'
import {createSubmitUsername} from '@/constants/actions/provision'
import {createRequestAutoInvite} from '@/constants/actions/signup'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {waitingKey} from '@/constants/provision'
import type {ScreenProps} from '@/constants/routes/route-table'
import {maxUsernameLength, usernameHint} from '@/constants/signup'
import {SignupScreen} from '@/login/frame'
import {UserCard} from '@/login/user-card'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {useIsKnownHere} from './use-is-known-here'

/** Asks whose account this phone is to join. */
export const Username = ({route}: ScreenProps<'username'>) => {
  const dispatch = useDispatch()
  const {close, open} = useNavigate()
  const initialUsername = useSelector(({provision}) => provision.initialUsername)
  const error = useSelector(({provision}) => provision.inlineError)
  const isUnknown = error?.code === StatusCode.scnotfound
  const waiting = useAnyWaiting(waitingKey)
  const [text, setText] = useState(initialUsername)
  const username = text.trim()
  const isKnownHere = useIsKnownHere(username)
  const submit = () => {
    if (username && !waiting) dispatch(createSubmitUsername({username}))
  }
  const signUp = {onClick: () => dispatch(createRequestAutoInvite({username})), text: 'create a new account'}
  const banners = (
    <>
      {route.params?.fromReset && (
        <Banner color="green">
          {`You have successfully reset your account, ${initialUsername}. You can now log in as usual.`}
        </Banner>
      )}
      {!isUnknown && <ErrorBanner error={error?.code === StatusCode.scbadusername ? usernameHint : error} />}
      {isUnknown && (
        <Banner color="blue">
          <BannerParagraph
            bannerColor="blue"
            content={["This username doesn't exist. Did you mean to ", signUp, '?']}
          />
        </Banner>
      )}
    </>
  )
  return (
    <SignupScreen
      banners={banners}
      buttons={[{disabled: !username, label: 'Log in', onClick: submit, waiting}]}
      isLocked={waiting && isKnownHere}
      title="Log in"
      onBack={close}
    >
      <UserCard>
        <LabeledInput
          autoFocus
          disabled={waiting}
          maxLength={maxUsernameLength}
          placeholder="Username"
          textContentType="username"
          value={text}
          onChangeText={setText}
          onEnterKeyDown={submit}
        />
        <Text standsAlone style={right} type="BodySmallSecondaryLink" onClick={() => open('forgotUsername')}>
          Forgot username?
        </Text>
      </UserCard>
    </SignupScreen>
  )
}

const right = {alignSelf: 'flex-end'} as const
