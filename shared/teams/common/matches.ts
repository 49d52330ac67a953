/** Whether a search finds any of the texts, whatever their case. */
export const matches = (search: string, ...texts: ReadonlyArray<string>) => {
  const wanted = search.trim().toLowerCase()
  return texts.some(text => text.toLowerCase().includes(wanted))
}
