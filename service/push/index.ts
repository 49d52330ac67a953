/*
 * Keeps a push token by device id. One endpoint name serves two tables, setting in the first and
 * deleting in the second, and both go through ownDevice, which refuses each id but that of the
 * world's own device.
 */
import {keyToConversationID} from '@/constants/chat/ids'
import {conversationOf} from '../chat/state'
import {refusal} from '../error'
import type {Caller, Handlers} from '../handlers'
import type {Endpoints} from '../web-api'
import type {World} from '../world'

const tokenEndpoint = 'device/push_token'

const ownDevice = (args: ReadonlyMap<string, string>, {device}: World, {me}: Caller) => {
  if (args.get('device_id') !== device.id) throw refusal('scnotfound', `This is not the phone of ${me}.`)
  return device.id
}

export const pushEndpoints: Endpoints = {
  [tokenEndpoint]: (args, world, caller) => {
    const token = args.get('push_token')
    if (!token) throw refusal('scgeneric', 'The token is missing.')
    // ownDevice runs before set, so a wrong device leaves the map as it was; a second token
    // replaces the first.
    world.pushTokens.set(ownDevice(args, world, caller), token)
    return undefined
  },
}

export const pushDeletions: Endpoints = {
  [tokenEndpoint]: (args, world, caller) => {
    world.pushTokens.delete(ownDevice(args, world, caller))
    return undefined
  },
}

export const push: Handlers = {
  // Nothing is sealed here, so the message is in its conversation already.
  'chat.1.local.unboxMobilePushNotification': ({convID}, world, {me}) => {
    conversationOf(world, keyToConversationID(convID), me)
  },
}
