import {addNetworkStateListener, getNetworkStateAsync, type NetworkState} from 'expo-network'

/** The kind of connection, as "wifi", or "none". */
const typeOf = ({type}: NetworkState) => (type ?? 'unknown').toLowerCase()

export const readNetworkType = async () => typeOf(await getNetworkStateAsync())

/** Returns what ends the watch. */
export const watchNetworkType = (onChange: (type: string) => void) => {
  const subscription = addNetworkStateListener(state => onChange(typeOf(state)))
  return () => subscription.remove()
}
