/** A page can use the key, but neither it nor anybody who finds it there can read it. */
const algorithm = {length: 256, name: 'AES-GCM'}
const storeName = 'safe'

const settled = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

/**
 * Yields a function, not a store: a transaction ends by itself once it has nothing to do, so each
 * request opens its own.
 */
const openStore = async () => {
  const request = indexedDB.open(storeName)
  request.onupgradeneeded = () => request.result.createObjectStore(storeName)
  const database = await settled(request)
  return () => database.transaction(storeName, 'readwrite').objectStore(storeName)
}

const openSafe = async () => {
  const store = await openStore()
  // Made before it is known whether one is kept, and dropped if so. The `false` forbids exporting
  // it.
  const made = await crypto.subtle.generateKey(algorithm, false, ['decrypt', 'encrypt'])
  const kept: CryptoKey | undefined = await settled(store().get('key'))
  if (!kept) await settled(store().put(made, 'key'))
  return {key: kept ?? made, store}
}

/**
 * Holds the promise, so calls that come while the safe is still opening share one key.
 */
let safe: ReturnType<typeof openSafe> | undefined
const getSafe = () => {
  safe ??= openSafe()
  return safe
}

export const readSafe = async () => {
  const {key, store} = await getSafe()
  const locked: {data: ArrayBuffer; iv: Uint8Array<ArrayBuffer>} | undefined = await settled(
    store().get('unsent')
  )
  // Nothing has been written yet.
  if (!locked) return ''
  const {data, iv} = locked
  return new TextDecoder().decode(await crypto.subtle.decrypt({iv, name: algorithm.name}, key, data))
}

export const writeSafe = async (text: string) => {
  const {key, store} = await getSafe()
  // AES-GCM must not use the same one twice with a key, so each write draws its own and keeps it
  // beside the data for reading.
  const iv = crypto.getRandomValues(new Uint8Array(12))
  const data = await crypto.subtle.encrypt({iv, name: algorithm.name}, key, new TextEncoder().encode(text))
  await settled(store().put({data, iv}, 'unsent'))
}
