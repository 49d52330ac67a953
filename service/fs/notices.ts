import {type FsPath, getPathParent, isWithin} from '@/constants/fs/paths'
import {
  PathSubscriptionTopic,
  type SubscriptionTopic,
  ZnfsOnlineStatus,
} from '@/constants/protocol/zarnith1/enums'
import type {Handlers} from '../handlers'
import type {World} from '../world'
import {canonicalPath} from './tree'

export const announce = ({fs, push}: World, ...topics: SubscriptionTopic[]) => {
  for (const topic of topics) {
    const listening = [...fs.topicSubscriptions.values()].filter(subscription => subscription.topic === topic)
    for (const clientID of new Set(listening.map(subscription => subscription.clientID)))
      push('zarnith.1.NotifyFS.FSSubscriptionNotify', {clientID, topic})
  }
}

/** Tells those who look at the path, at what lies below it, or at the list of its folder. */
export const announcePath = ({fs, push}: World, changed: FsPath) => {
  const canonical = canonicalPath(changed)
  for (const {clientID, path, topic} of fs.pathSubscriptions.values()) {
    const watched = canonicalPath(path)
    const isListed = topic === PathSubscriptionTopic.children && watched === getPathParent(canonical)
    if (isListed || isWithin(watched, canonical))
      push('zarnith.1.NotifyFS.FSSubscriptionNotifyPath', {clientID, path, topics: [topic]})
  }
}

export const notices: Handlers = {
  'zarnith.1.config.waitForClient': () => true,
  'zarnith.1.SimpleFS.simpleFSCheckReachability': () => {},
  'zarnith.1.SimpleFS.simpleFSGetOnlineStatus': () => ZnfsOnlineStatus.online,
  'zarnith.1.SimpleFS.simpleFSSubscribeNonPath': ({clientID, subscriptionID, topic}, {fs}) => {
    fs.topicSubscriptions.set(subscriptionID, {clientID, topic})
  },
  'zarnith.1.SimpleFS.simpleFSSubscribePath': ({clientID, subscriptionID, topic, znfsPath}, {fs}) => {
    fs.pathSubscriptions.set(subscriptionID, {clientID, path: znfsPath, topic})
  },
  'zarnith.1.SimpleFS.simpleFSUnsubscribe': ({subscriptionID}, {fs}) => {
    fs.pathSubscriptions.delete(subscriptionID)
    fs.topicSubscriptions.delete(subscriptionID)
  },
  'zarnith.1.SimpleFS.simpleFSUserIn': () => {},
  'zarnith.1.SimpleFS.simpleFSUserOut': () => {},
}
