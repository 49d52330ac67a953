/** Only what no address can do without. Blanks around it are the caller's to trim. */
export const validateEmailAddress = (text: string) => /^\S+@\S+\.\S+$/.test(text)

/** Of several that were typed or pasted at once. */
export const splitEmails = (emails: string) => emails.split(/[\s,;]+/).filter(Boolean)
