/** The service's web host. */
export const webHost = 'zarnith.app'
/** Its documentation's. */
export const docsHost = `docs.${webHost}`

type Link = Pick<URL, 'hostname' | 'password' | 'pathname' | 'port' | 'protocol' | 'search' | 'username'>

const ports: Readonly<Record<string, string>> = {'http:': '80', 'https:': '443'}

const isServiceWebUrl = ({hostname, password, port, protocol, username}: Link) => {
  const usualPort = ports[protocol]
  return (
    usualPort !== undefined &&
    !username &&
    !password &&
    (hostname === webHost || hostname === `www.${webHost}`) &&
    (port === '' || port === usualPort)
  )
}

/** The first group of the path, if that is of an allowed length. */
const nameIn = (url: Link, path: RegExp, longest: number) => {
  const name = isServiceWebUrl(url) ? path.exec(url.pathname)?.[1] : undefined
  return name && name.length >= 2 && name.length <= longest ? name : null
}

/** The user whose page the link shows. */
export const urlToUsername = (url: Link) =>
  nameIn(url, /^\/((?:[a-z0-9][_-]?)+)\/?$/i, 16)?.toLowerCase() ?? null

/** The team whose page the link shows, and what it asks to do there. */
export const urlToTeamDeepLink = (url: Link) => {
  const teamName = nameIn(url, /^\/team\/((?:[a-z0-9][._-]?)+)\/?$/i, 255)
  if (!teamName) return null
  const action = (['add_or_invite', 'manage_settings'] as const).find(name =>
    new RegExp(`[?&]applink=${name}([?&].+)?$`).test(url.search)
  )
  return {action, teamName}
}
