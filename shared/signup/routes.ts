import type {RouteTable} from '@/constants/routes/route-table'
import type {SignupModals, SignupScreens} from '@/constants/routes/signup'
import {SendFeedback} from '@/login/feedback'
import {comingScreen} from '@/router-v2/coming-screen'

export const newRoutes: RouteTable<SignupScreens> = {
  signupEnterDevicename: comingScreen,
  signupEnterUsername: comingScreen,
  signupSendFeedbackLoggedOut: {getScreen: () => SendFeedback},
}

export const newModalRoutes: RouteTable<SignupModals> = {
  signupEnterEmail: comingScreen,
  signupEnterPhoneNumber: comingScreen,
  signupSendFeedbackLoggedIn: {getScreen: () => SendFeedback},
  signupVerifyPhoneNumber: comingScreen,
}
