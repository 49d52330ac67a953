/*
 * Keeps a home for each user, holding news and skipped tasks. homeOf makes an empty one the first
 * time it is asked for, so noteFollow can write to a user who has none yet.
 */
import type {HomeScreenAnnouncement, HomeScreenNotice} from '@/constants/protocol/calls/people'
import {HomeScreenPeopleNotificationType, type HomeScreenTodoType} from '@/constants/protocol/zarnith1/enums'
import {ensure, type World} from '../world'

interface Home {
  /** The newest first. */
  news: Array<{announcement?: HomeScreenAnnouncement; isNew: boolean; people?: HomeScreenNotice}>
  skipped: Set<HomeScreenTodoType>
}

export interface PeopleState {
  homes: Map<string, Home>
  /** Those whom the service suggests to anybody who doesn't follow them. */
  notable: string[]
}

export const emptyPeople = (): PeopleState => ({homes: new Map(), notable: []})

export const homeOf = ({people}: World, username: string) =>
  ensure<string, Home>(people.homes, username, () => ({news: [], skipped: new Set()}))

/**
 * Adds an entry at each call without looking for an earlier one, so the caller must first make
 * sure that the follow is new, as identify3FollowUser does.
 */
export const noteFollow = (world: World, followee: string, username: string) => {
  const followed = {followTime: Date.now(), user: {username}}
  homeOf(world, followee).news.unshift({
    isNew: true,
    people: {followed, t: HomeScreenPeopleNotificationType.followed},
  })
  if (followee === world.username) world.push('zarnith.1.homeUI.homeUIRefresh', undefined)
}
