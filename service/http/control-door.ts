/*
 * Lets a `POST /control` steer the service: the body is decoded, handed to `control`, and the
 * result encoded as the answer.
 */
import {text} from 'node:stream/consumers'
import {fromWireText, toWireText} from '@/engine/wire-text'
import {control} from '../control'
import {ServiceError} from '../error'
import type {Service} from '../service'
import type {Route} from './server'

/** Takes and gives what `wire-text.ts` writes, in which ids are bytes. */
export const controlDoor =
  (service: Service): Route =>
  async (request, response, {pathname}) => {
    // Any other method or path is left to the routes that follow.
    if (pathname !== '/control' || request.method !== 'POST') return false
    const answer = (status: number, body: unknown) =>
      response.writeHead(status, {'content-type': 'application/json'}).end(toWireText(body))
    try {
      answer(200, await control(service, fromWireText(await text(request))))
    } catch (error) {
      // A refusal or unreadable text is the caller's mistake and gets 400 without a log entry.
      // Everything else is logged and gets 500.
      const isWrong = error instanceof ServiceError || error instanceof SyntaxError
      if (!isWrong) console.error('The control door failed:', error)
      answer(isWrong ? 400 : 500, {error: error instanceof Error ? error.message : ''})
    }
    return true
  }
