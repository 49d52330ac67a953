import {expect} from '@playwright/test'
import type {Control} from './control'

/** What the client asks first on a new connection. Everything else waits for the answer. */
const firstQuestion = 'zarnith.1.config.getBootstrapStatus'

/** Breaks the connection, and returns what mends it. */
export const disconnect = async (control: Control) => {
  const questions = async () => (await control.calls(firstQuestion)).length
  const before = await questions()
  await control.hold(firstQuestion)
  await control.drop()
  await expect.poll(questions).toBe(before + 1)
  return () => control.allow(firstQuestion)
}
