import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'

export interface SignupScreens {
  signupEnterDevicename: undefined
  signupEnterUsername: undefined
  signupSendFeedbackLoggedOut: undefined
}

export interface SignupModals {
  signupEnterEmail: undefined
  signupEnterPhoneNumber: undefined
  signupSendFeedbackLoggedIn: undefined
  signupVerifyPhoneNumber: undefined
}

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
