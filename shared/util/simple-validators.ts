// Each gives what is wrong with the text, and an empty text when nothing is.

export const isValidEmail = (email: string) => {
  if (!email) return 'Empty email address.'
  return email.includes('@') && !email.includes(' ') ? '' : 'Invalid email address.'
}
