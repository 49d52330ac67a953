import type {PeopleModals, PeopleScreens} from '@/constants/routes/people'
import type {Samples} from './samples'

export const people: Samples<PeopleModals & PeopleScreens> = () => ({
  peopleTeamBuilder: {namespace: 'people', title: 'Search people'},
})
