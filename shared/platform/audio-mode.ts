import {setAudioModeAsync} from 'expo-audio'

/** How the app's sound gets on with that of other apps. */
export const setupAudioMode = (allowsRecording: boolean) =>
  setAudioModeAsync({
    allowsRecording,
    interruptionMode: 'doNotMix',
    playsInSilentMode: true,
    shouldPlayInBackground: true,
    shouldRouteThroughEarpiece: false,
  })
