interface Size {
  height: number
  width: number
}

const jpegSize = (view: DataView): Size | undefined => {
  let at = 2
  while (at + 9 < view.byteLength) {
    const marker = view.getUint16(at)
    // The frame header, in any of its variants, holds the size.
    if (marker >= 0xffc0 && marker <= 0xffcf && ![0xffc4, 0xffc8, 0xffcc].includes(marker))
      return {height: view.getUint16(at + 5), width: view.getUint16(at + 7)}
    at += 2 + view.getUint16(at + 2)
  }
  return undefined
}

/** Width and height of a picture, as far as its format is one that people send. */
export const pictureSize = (content: Uint8Array, type: string): Size | undefined => {
  const view = new DataView(content.buffer, content.byteOffset, content.byteLength)
  if (view.byteLength < 24) return undefined
  switch (type) {
    case 'image/png':
      return {height: view.getUint32(20), width: view.getUint32(16)}
    case 'image/gif':
      return {height: view.getUint16(8, true), width: view.getUint16(6, true)}
    case 'image/jpeg':
      return jpegSize(view)
    case 'image/svg+xml': {
      const [, width, height] = new TextDecoder().decode(content).match(/viewBox="0 0 (\d+) (\d+)"/) ?? []
      return width && height ? {height: Number(height), width: Number(width)} : undefined
    }
    default:
      return undefined
  }
}
