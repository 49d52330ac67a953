/** What the browser calls the theme that the user wants. */
export const colorSchemeOf = (preference?: string) => {
  if (preference === 'alwaysDark') return 'dark'
  return preference === 'alwaysLight' ? 'light' : 'light dark'
}
