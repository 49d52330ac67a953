/** The toolkit's own half calls it a success when the browser refuses. */
export const copyText = (text: string) =>
  navigator.clipboard.writeText(text).catch((cause: unknown) => {
    throw new Error("The text couldn't be copied.", {cause})
  })
