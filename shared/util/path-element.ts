/** Whether a name that somebody chose stays in the folder whose path it is added to. */
export const isPathElement = (name: string) => !['', '.', '..'].includes(name) && !name.includes('/')
