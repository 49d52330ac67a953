/**
 * Lists the avatar sizes in use, from large to small.
 */
export const avatarSizes = [128, 96, 64, 48, 32, 24, 16] as const

/**
 * Follows the list: `48` fits, `50` doesn't.
 */
export type AvatarSize = (typeof avatarSizes)[number]
