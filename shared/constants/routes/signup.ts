/**
 * Declares the signup steps: the screens join the logged-out routes, while the modals go with
 * those that lie above the tabs.
 */
export interface SignupScreens {
  signupEnterDevicename: undefined
  signupEnterUsername: undefined
  signupError: undefined
  signupInviteCode: undefined
  signupSendFeedbackLoggedOut: undefined
}

export interface SignupModals {
  signupEnterEmail: undefined
  signupEnterPhoneNumber: undefined
  signupSendFeedbackLoggedIn: undefined
  signupVerifyPhoneNumber: undefined
}
