/** Holds a secret or private text. Only `stringValue` gives it back; printing or logging it does not. */
export class HiddenString {
  readonly #value: string

  constructor(value: string) {
    this.#value = value
  }

  stringValue() {
    return this.#value
  }

  toString() {
    return '[HiddenString]'
  }

  toJSON() {
    return this.toString()
  }
}

export const noText = new HiddenString('')
