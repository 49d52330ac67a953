/*
 * Walks a newcomer from an invite code through a username and a device name to a new account, with
 * store actions as the links. Each check answers with an action, and the listener for that action
 * reads the state to decide whether the next page or the sign-up follows. The invitation and the
 * sign-up itself run as flows, and they share one waiting key with the checks. Nothing here
 * listens until initSignup has been called.
 */
import {createShowPermissionsPrompt} from '@/constants/actions/push'
import {createNavigateAppend, createNavigateUp, createSwitchTab} from '@/constants/actions/route-tree'
import {
  createCheckedDevicename,
  createCheckedInviteCode,
  createCheckedUsername,
  createClearJustSignedUpEmail,
  createRequestedAutoInvite,
  createRestartSignup,
  createSetJustSignedUpEmail,
  createSignedup,
} from '@/constants/actions/signup'
import {createOtherAccountWaitingKey} from '@/constants/config'
import {
  DeviceType,
  deviceCheckDeviceNameFormatRpcPromise,
  StatusCode,
  signupCheckInvitationCodeRpcPromise,
  signupCheckUsernameAvailableRpcPromise,
  signupGetInvitationCodeRpcPromise,
  signupSignupRpcListener,
} from '@/constants/protocol/zarnith1'
import {noEmail, type SignupState, usernameHint, waitingKey} from '@/constants/signup'
import {isCutOff, niceError, toRPCError} from '@/engine/errors'
import {getTab} from '@/router-v2/navigation'
import {dispatchAll, listenAction} from '@/util/listener'
import {type Attempt, makeFlow} from '../flow'
import {ignoredNotices} from '../login/login-params'
import {signOutFirst} from '../login/sign-out-first'
import {signedInAfter} from '../signed-in-after'
import {until} from '../until'
import {listenToWish} from '../wishes'

/**
 * Shows the page before asking, so that it is there when an error arrives. A failure of either
 * call ends in the same checkedInviteCode action, and the username page is then not shown.
 */
const getInvited = async (attempt: Attempt) => {
  attempt.show('signupInviteCode')
  try {
    const inviteCode = await signupGetInvitationCodeRpcPromise(undefined, waitingKey)
    // Whoever has left in the meantime gets no code stored, and the code is not checked either.
    if (!attempt.isLive()) return
    attempt.dispatch(createRequestedAutoInvite({inviteCode}))
    await signupCheckInvitationCodeRpcPromise({invitationCode: inviteCode}, waitingKey)
    attempt.dispatch(createCheckedInviteCode())
    attempt.show('signupEnterUsername')
  } catch (error) {
    attempt.dispatch(createCheckedInviteCode({error: niceError(toRPCError(error))}))
  }
}

const checkUsername = async (username: string) => {
  try {
    await signupCheckUsernameAvailableRpcPromise({username}, waitingKey)
    return createCheckedUsername({username})
  } catch (thrown) {
    const error = toRPCError(thrown)
    // A taken name is an answer and not an error. It travels in its own field, which the
    // checkedUsername listener looks at before it moves on.
    if (error.code === StatusCode.scbadsignupusernametaken)
      return createCheckedUsername({username, usernameTaken: username})
    return createCheckedUsername({
      error: error.code === StatusCode.scinputerror ? usernameHint : niceError(error),
      username,
    })
  }
}

const checkDevicename = async (devicename: string) => {
  try {
    await deviceCheckDeviceNameFormatRpcPromise({name: devicename}, waitingKey)
    return createCheckedDevicename({devicename})
  } catch (thrown) {
    const error = toRPCError(thrown)
    // A cut connection says nothing about the name, so only other errors are worded as a bad one.
    // A description of "too short" becomes "Device name is invalid: too short."
    return createCheckedDevicename({
      devicename,
      error: isCutOff(error) ? niceError(error) : `Device name is invalid: ${error.desc}.`,
    })
  }
}

/** The service's notice that the user is signed in leads into the app. */
const signUp = async (attempt: Attempt, {devicename, inviteCode, username}: SignupState) => {
  // Set ahead of the call, because the notice of being signed in need not wait for its answer. The
  // catch below takes it back.
  attempt.dispatch(createShowPermissionsPrompt({justSignedUp: true}))
  try {
    await signupSignupRpcListener(
      {
        customResponseIncomingCallMap: {
          'zarnith.1.gpgUi.wantToAddGPGKey': (_params, response) => response.result(false),
        },
        incomingCallMap: ignoredNotices,
        params: {
          botToken: '',
          deviceName: devicename,
          deviceType: DeviceType.mobile,
          email: '',
          genPaper: false,
          genPGPBatch: false,
          inviteCode,
          passphrase: '',
          randomPw: true,
          skipGPG: true,
          skipMail: true,
          storeSecret: true,
          username,
          verifyEmail: true,
        },
        waitingKey,
      },
      attempt
    ).catch(async (error: unknown) => {
      // Only a lost connection gets past signedInAfter, which throws other errors again. If it
      // then finds this very username signed in, the account was made and the sign-up counts as
      // answered. An empty name, for nobody, or another user's name keeps the original error.
      if ((await signedInAfter(error)) !== username) throw error
    })
    attempt.dispatch(createSignedup())
  } catch (error) {
    // The error is dispatched as a signedup action too, and the listener for it opens the error
    // page.
    dispatchAll(attempt.dispatch, [
      createSignedup({error: toRPCError(error)}),
      createShowPermissionsPrompt({justSignedUp: false}),
    ])
  }
}

/** Makes a new account, with this phone as its first device. An answer leads on only from the page that asked. */
export const initSignup = () => {
  const invitation = makeFlow(waitingKey)
  listenToWish('signup:requestAutoInvite', ({config}, action, api) =>
    config.loggedIn
      ? signOutFirst(api, action, createOtherAccountWaitingKey)
      : invitation.run(api, {from: ['signupInviteCode']}, getInvited)
  )

  // With an error already in the state the handler gives false, and the service is not asked.
  listenAction('signup:checkUsername', ({signup}) => !signup.usernameError && checkUsername(signup.username))
  listenAction('signup:checkedUsername', ({signup}, {payload}) => {
    // An answer counts only for the name now in the state. If "ann" was asked about and the state
    // holds "anna" by then, the answer for "ann" is dropped.
    if (payload.username !== signup.username || signup.usernameError || signup.usernameTaken) return
    return createNavigateAppend({path: ['signupEnterDevicename']})
  })

  // Made once, outside the listener, so that a later answer can see whether an earlier sign-up is
  // still running.
  const signingUp = makeFlow(waitingKey)
  listenAction(
    'signup:checkDevicename',
    ({signup}) => !signup.devicenameError && checkDevicename(signup.devicename)
  )
  listenAction('signup:checkedDevicename', ({signup}, {payload}, api) => {
    if (payload.devicename !== signup.devicename || signup.devicenameError) return
    // Two checks of the same name both pass the comparison above, so without isRunning the second
    // answer would ask for a second account.
    if (!api.place.isOpen() || signingUp.isRunning()) return
    return signingUp.run(api, {from: ['signupEnterDevicename']}, attempt => signUp(attempt, signup))
  })
  listenAction('signup:signedup', async (_state, {payload}, api) => {
    if (payload.error) return createNavigateAppend({path: ['signupError']})
    dispatchAll(api.dispatch, [createRestartSignup(), createSetJustSignedUpEmail({email: noEmail})])
    // The app opens on the tab that was last on view, which was somebody else's.
    await until(api, () => !!getTab(), 'route-tree:onNavChanged')
    return createSwitchTab({tab: 'tabs.peopleTab'})
  })
  listenAction('signup:goBackAndClearErrors', () => createNavigateUp())

  listenAction('route-tree:onNavChanged', ({signup}, {payload: {next, prev}}) => {
    // The stored email doubles as the mark of a fresh sign-up, which is why noEmail is set even
    // though no address was given. Without a previous route there is no tab to have left.
    if (!signup.justSignedUpEmail || !prev) return
    // Moves inside the People tab keep the mark. It goes on the first step from there to
    // elsewhere.
    const hasLeftPeople = getTab(prev) === 'tabs.peopleTab' && getTab(next) !== 'tabs.peopleTab'
    return hasLeftPeople && createClearJustSignedUpEmail()
  })
}
