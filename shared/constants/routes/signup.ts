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
