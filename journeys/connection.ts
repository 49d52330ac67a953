import {expect} from '@playwright/test'
import type {Control} from './control'

/** What the client asks first on a new connection. Everything else waits for the answer. */
const firstQuestion = 'zarnith.1.config.getBootstrapStatus'

/** A second after its start the client loads what could wait. Until then that may take a refusal, or its place. */
export const untilStarted = (control: Control) =>
  expect.poll(() => control.calls('zarnith.1.config.requestFollowingAndUnverifiedFollowers')).not.toEqual([])

/** Breaks the connection, and returns what mends it. */
export const disconnect = async (control: Control) => {
  const questions = async () => (await control.calls(firstQuestion)).length
  const before = await questions()
  await control.hold(firstQuestion)
  await control.drop()
  await expect.poll(questions).toBe(before + 1)
  return () => control.allow(firstQuestion)
}
