/** What a video is taken for when it doesn't say. */
const usual = {durationMs: 0, height: 360, width: 640}

/** Size and length of a video, from the headers of an MP4 file and of its tracks. */
export const videoFacts = (content: Uint8Array) => {
  const file = Buffer.from(content.buffer, content.byteOffset, content.byteLength)
  const movie = file.indexOf('mvhd')
  if (movie < 0 || movie + 24 > file.length || file[movie + 4] !== 0) return usual
  const durationMs = Math.round((1000 * file.readUInt32BE(movie + 20)) / (file.readUInt32BE(movie + 16) || 1))
  for (let at = file.indexOf('tkhd'); at >= 0 && at + 88 <= file.length; at = file.indexOf('tkhd', at + 4)) {
    const width = file.readUInt16BE(at + 80)
    // The track of the sound has none.
    if (width) return {durationMs, height: file.readUInt16BE(at + 84), width}
  }
  return {...usual, durationMs}
}
