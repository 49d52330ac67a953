import {isAvailableAsync, sendSMSAsync} from 'expo-sms'

/** Opens the phone's text-message composer; the user sends the message, or doesn't. */
export const openSMS = async (recipients: ReadonlyArray<string>, body = '') => {
  if (!(await isAvailableAsync())) throw new Error('SMS not available')
  await sendSMSAsync([...recipients], body)
}
