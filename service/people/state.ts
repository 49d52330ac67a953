export type PeopleState = Record<never, never>

export const emptyPeople = (): PeopleState => ({})
