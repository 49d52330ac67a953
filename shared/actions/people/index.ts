import {commonListenActions} from '../team-building'

export const initPeople = () => {
  commonListenActions('people')
}
