import type {RouteTable} from '@/constants/routes/route-table'
import type {SignupModals, SignupScreens} from '@/constants/routes/signup'
import {comingScreen} from '@/router-v2/coming-screen'

export const newRoutes: RouteTable<SignupScreens> = {
  signupEnterDevicename: comingScreen,
  signupEnterUsername: comingScreen,
  signupSendFeedbackLoggedOut: comingScreen,
}

export const newModalRoutes: RouteTable<SignupModals> = {
  signupEnterEmail: comingScreen,
  signupEnterPhoneNumber: comingScreen,
  signupSendFeedbackLoggedIn: comingScreen,
  signupVerifyPhoneNumber: comingScreen,
}
