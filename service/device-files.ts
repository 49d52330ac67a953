/**
 * The files of the phone that a browser stands for: what the user has picked or recorded, and what the
 * service has downloaded, by path.
 */
export const deviceFiles = new Map<string, {content: Uint8Array; type: string}>()
