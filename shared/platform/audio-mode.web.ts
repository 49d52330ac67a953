/** A browser mixes the sound of its pages as it likes. */
export const setupAudioMode = async (_allowsRecording: boolean) => {}
