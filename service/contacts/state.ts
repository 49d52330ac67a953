export type ContactsState = Record<never, never>

export const emptyContacts = (): ContactsState => ({})
