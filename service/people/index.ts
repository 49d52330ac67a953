import type {HomeScreenItem, HomeScreenTodo} from '@/constants/protocol/calls/people'
import {HomeScreenItemType, HomeScreenTodoType} from '@/constants/protocol/zarnith1/enums'
import type {Handlers} from '../handlers'
import {pushBadges} from '../notifications'
import {settingsOf} from '../settings/state'
import {teamsOf} from '../teams/state'
import type {World} from '../world'
import {homeOf} from './state'

/** What the user's account lacks. */
const todosOf = (world: World, me: string): HomeScreenItem[] => {
  const {emails, phones} = settingsOf(world, me)
  const user = world.users.get(me)
  const email = emails.find(({isVerified}) => !isVerified)
  const phone = phones.find(({verified}) => !verified)
  const {addEmail, addPhoneNumber, bio, follow, proof, team, verifyAllEmail, verifyAllPhoneNumber} =
    HomeScreenTodoType
  const todos: Array<[isDue: boolean, todo: HomeScreenTodo & {t: HomeScreenTodoType}]> = [
    [!!email, {t: verifyAllEmail, verifyAllEmail: email?.email}],
    [!!phone, {t: verifyAllPhoneNumber, verifyAllPhoneNumber: phone?.phoneNumber}],
    [!user?.bio, {t: bio}],
    [!user?.proofs.length, {t: proof}],
    [!world.following.get(me)?.size, {t: follow}],
    [!teamsOf(world, me).length, {t: team}],
    [!emails.length, {t: addEmail}],
    [!phones.length, {t: addPhoneNumber}],
  ]
  const sent = {lastVerifyEmailDate: email?.lastVerifyEmailDate ?? 0}
  const t = HomeScreenItemType.todo
  return todos
    .filter(([isDue, todo]) => isDue && !homeOf(world, me).skipped.has(todo.t))
    .map(([, todo]) => ({
      badged: false,
      data: {t, todo},
      dataExt: todo.t === verifyAllEmail ? {t, todo: {t: todo.t, verifyAllEmail: sent}} : undefined,
    }))
}

/**
 * A second view finds nothing unseen and so pushes no badges.
 */
const view = (world: World, me: string) => {
  const unseen = homeOf(world, me).news.filter(({isNew}) => isNew)
  for (const item of unseen) item.isNew = false
  if (unseen.length) pushBadges(world)
}

export const people: Handlers = {
  'zarnith.1.home.homeDismissAnnouncement': ({i}, world, {me}) => {
    const home = homeOf(world, me)
    // News about people has no announcement, so its id is undefined here and it stays. The badges
    // follow because the dismissed item may have been new.
    home.news = home.news.filter(({announcement}) => announcement?.id !== i)
    pushBadges(world)
  },
  'zarnith.1.home.homeGetScreen': ({markViewed, numFollowSuggestionsWanted}, world, {me}) => {
    // This has to come before view, which sets isNew to false: the screen shows as badged what was
    // new until this request.
    const news = homeOf(world, me).news.map(({isNew, ...data}) => ({
      badged: isNew,
      data: {...data, t: HomeScreenItemType[data.people ? 'people' : 'announcement']},
    }))
    if (markViewed) view(world, me)
    // Suggestions keep the order of the notable users, without the user and those already
    // followed. The limit is applied last, so those left out don't use up places.
    return {
      followSuggestions: world.people.notable
        .filter(username => username !== me && !world.following.get(me)?.has(username))
        .slice(0, numFollowSuggestionsWanted)
        .map(username => ({fullName: world.users.get(username)?.fullName, username})),
      items: [...news, ...todosOf(world, me)],
    }
  },
  'zarnith.1.home.homeMarkViewed': (_params, world, {me}) => view(world, me),
  'zarnith.1.home.homeSkipTodoType': ({t}, world, {me}) => {
    homeOf(world, me).skipped.add(t)
  },
}
