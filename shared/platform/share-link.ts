/** The phone announces what another app shares by opening this link, which leads nowhere itself. */
export const isShareLink = (link: string | null) => link === 'zarnith://expo-sharing'
