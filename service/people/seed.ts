/*
 * Fills the home screen's starting state: the users to suggest, and one user's news with two new
 * items and three seen ones.
 */
import {AppLinkType, HomeScreenPeopleNotificationType as Kind} from '@/constants/protocol/zarnith1/enums'
import {hour} from '@/util/time-units'
import type {Seed} from '../world'
import {homeOf} from './state'

/**
 * Counted back from the moment of the call, so the news looks equally fresh in every run: 0.4
 * hours is 24 minutes ago.
 */
const hoursAgo = (hours: number) => Date.now() - hours * hour
const follow = (username: string, hours: number) => ({followTime: hoursAgo(hours), user: {username}})

export const seedPeople: Seed = world => {
  world.people.notable = ['viktor', 'nadia', 'rosa', 'henrik', 'wanda', 'oskar', 'nils', 'quinn']
  // Listed by hand with the newest first, as the home screen keeps this order and sorts nothing.
  // The two items with isNew make pushBadges report 2 as homeTodoItems until the screen is viewed.
  homeOf(world, 'alice').news = [
    {isNew: true, people: {followed: follow('wanda', 0.4), t: Kind.followed}},
    {
      isNew: true,
      people: {
        followedMulti: {
          followers: [follow('nadia', 5), follow('nils', 7), follow('viktor', 9)],
          numOthers: 0,
        },
        t: Kind.followedMulti,
      },
    },
    {
      announcement: {
        appLink: AppLinkType.teams,
        confirmLabel: 'Have a look',
        dismissable: true,
        iconUrl: '',
        id: 1,
        text: 'A team can now greet its newcomers with a message of its own.',
      },
      isNew: false,
    },
    {
      isNew: false,
      people: {
        contact: {description: 'Zia Galli', resolveTime: hoursAgo(50), username: 'rosa'},
        t: Kind.contact,
      },
    },
    {isNew: false, people: {followed: follow('grace', 200), t: Kind.followed}},
  ]
}
