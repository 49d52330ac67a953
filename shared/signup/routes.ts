import type {RouteTable} from '@/constants/routes/route-table'
import type {SignupModals, SignupScreens} from '@/constants/routes/signup'
import {SendFeedback} from '@/login/feedback'
import {EnterEmail, EnterPhoneNumber, SignupVerifyPhoneNumber} from './add-address'
import {EnterDevicename} from './device-name'
import {InviteCode, SignupError} from './trouble'
import {EnterUsername} from './username'

export const newRoutes: RouteTable<SignupScreens> = {
  signupEnterDevicename: {getScreen: () => EnterDevicename},
  signupEnterUsername: {getScreen: () => EnterUsername},
  signupError: {getScreen: () => SignupError},
  signupInviteCode: {getScreen: () => InviteCode},
  signupSendFeedbackLoggedOut: {getScreen: () => SendFeedback},
}

export const newModalRoutes: RouteTable<SignupModals> = {
  signupEnterEmail: {getScreen: () => EnterEmail},
  signupEnterPhoneNumber: {getScreen: () => EnterPhoneNumber},
  signupSendFeedbackLoggedIn: {getScreen: () => SendFeedback},
  signupVerifyPhoneNumber: {getScreen: () => SignupVerifyPhoneNumber},
}
