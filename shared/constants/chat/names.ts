/** Mentions that mean everybody. */
const specialMentions: readonly string[] = ['here', 'channel', 'everyone']

export const isSpecialMention = (name: string) => specialMentions.includes(name)

export const getTeamMentionName = (team: string, channel?: string | null) =>
  channel ? `${team}#${channel}` : team

/** A participant named by an e-mail address, a phone number or an account elsewhere. */
export const isAssertion = (name: string) => name.includes('@')
