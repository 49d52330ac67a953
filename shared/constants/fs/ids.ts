const prefix = `${Date.now().toString(36)}-`
let counter = 0

/** For subscriptions, long operations and edits; unique within the run. */
export const makeUUID = () => {
  counter = (counter + 1) % 36 ** 4
  return prefix + counter.toString(36)
}

export const statWaitingKey = 'fs:stat'
export const folderListWaitingKey = 'fs:folderList'
export const commitEditWaitingKey = 'fs:commitEditWaitingKey'
export const syncToggleWaitingKey = 'fs:syncToggle'

/** By this the file service tells our subscriptions from those of other clients. */
export const clientID = makeUUID()
