export type PeopleCalls = Record<never, never>

export type PeopleIncoming = Record<never, never>
