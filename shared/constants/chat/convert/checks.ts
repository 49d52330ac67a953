/** Without its place or its time a record would upset the whole list that it goes into. */
export const checkNumber = (field: string, value: number) => {
  if (!Number.isFinite(value)) throw new Error(`no ${field}`)
}

export const checkText = (field: string, value: string) => {
  if (!value) throw new Error(`no ${field}`)
}
