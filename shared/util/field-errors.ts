// Each gives what is wrong with the text, and an empty text when nothing is.

export const getEmailError = (email: string) => {
  if (!email) return 'Empty email address.'
  return email.includes('@') && !email.includes(' ') ? '' : 'Invalid email address.'
}

export const getNameError = (name: string) => (name.trim() ? '' : 'Please provide your name.')

/** Its length and its other characters are for the service to judge. */
export const getUsernameError = (username: string) => {
  if (!username) return ''
  if (!username.trim()) return 'Cannot be blank'
  if (username.includes(' ')) return 'No spaces allowed'
  if (username.includes('.')) return "Usernames can't contain periods."
  if (username.startsWith('_')) return "Usernames can't start with an underscore."
  return username.includes('__') ? "Usernames can't contain double underscores to avoid confusion." : ''
}
