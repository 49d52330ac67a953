/** A page has no files of its own: the development service keeps them, where its calls find them, too. */
const addressOf = (path: string) => `${location.origin}/device-files?path=${encodeURIComponent(path)}`

export const sourceOf = (file: string) => {
  const path = file.replace(/^file:\/\//, '')
  return /^\/(?!\/)/.test(path) ? addressOf(path) : file
}

const request = async (path: string, method: string, body?: Blob) => {
  const response = await fetch(addressOf(path), {body, method})
  if (!response.ok) throw new Error(`${path}: ${await response.text()}`)
  return response
}

export const newPath = (name: string) => `/zarnith/cache/${crypto.randomUUID()}/${name}`

export const writeFile = (path: string, content: Blob) => request(path, 'PUT', content)

/** Gives the address under which the file is found again. */
export const keepFile = async (file: File) => {
  const path = newPath(file.name)
  await writeFile(path, file)
  return `file://${path}`
}

export const deleteFile = async (path: string) => {
  await request(path, 'DELETE')
}

/** Gives the file to the browser's downloads. */
export const downloadFile = async (path: string) => {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(await (await request(path, 'GET')).blob())
  link.download = path.slice(path.lastIndexOf('/') + 1)
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}
