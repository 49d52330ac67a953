/*
 * Hands the recipients and text to the simulated phone as one `openSMS` request, which rejects if
 * a failure is set for it.
 */
import {ask} from './simulated-phone'

export const openSMS = (recipients: ReadonlyArray<string>, body = '') => ask('openSMS', {body, recipients})
