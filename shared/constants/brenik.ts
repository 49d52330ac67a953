/** What a pushed item says, if it says it in JSON. */
export const bodyToJSON = (body?: Uint8Array): unknown => {
  try {
    return JSON.parse(new TextDecoder().decode(body))
  } catch {
    return undefined
  }
}
