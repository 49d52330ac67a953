/*
 * Declares the creators for the actions of the people feed: loading it, marking it viewed, and
 * dismissing or skipping its items.
 */
import type {Feed, TodoType, WotUpdate} from '@/constants/people/state'
import {action} from '@/util/action'

export const createGetPeopleData = action('people:getPeopleData').with<{
  markViewed: boolean
  numFollowSuggestionsWanted: number
}>()
/**
 * The payload is the Feed itself, not wrapped in a key.
 */
export const createPeopleDataProcessed = action('people:peopleDataProcessed').with<Feed>()
export const createMarkViewed = action('people:markViewed')
export const createSkipTodo = action('people:skipTodo').with<{type: TodoType}>()
export const createDismissAnnouncement = action('people:dismissAnnouncement').with<{id: number}>()
/**
 * A notice is named by the pair of users, so swapping vouchee and voucher points to another one.
 */
export const createDismissWotNotifications = action('people:dismissWotNotifications').with<{
  vouchee: string
  voucher: string
}>()
export const createBadgeAppForWotNotifications = action('people:badgeAppForWotNotifications').with<{
  updates: Map<string, WotUpdate>
}>()
/** Where a verification link has just gone; empty when that needn't be said any more. */
export const createSetResentEmail = action('people:setResentEmail').with<{email: string}>()
