/**
 * Turns bytes into hex or base64 text and back; in hex each byte takes two digits, so 5 becomes
 * "05".
 */
export const bytesToHex = (bytes: Uint8Array) => {
  let hex = ''
  for (const byte of bytes) hex += byte.toString(16).padStart(2, '0')
  return hex
}

export const hexToBytes = (hex: string) => {
  // An odd last digit is left out: "abc" gives one byte, 0xab.
  const bytes = new Uint8Array(hex.length >> 1)
  for (let i = 0; i < bytes.length; i++) bytes[i] = Number.parseInt(hex.slice(2 * i, 2 * i + 2), 16)
  return bytes
}

export const bytesToBase64 = (bytes: Uint8Array) => {
  let letters = ''
  for (const byte of bytes) letters += String.fromCharCode(byte)
  return btoa(letters)
}

export const base64ToBytes = (text: string) =>
  Uint8Array.from(atob(text), character => character.charCodeAt(0))
