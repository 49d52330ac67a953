// There is one client: an Android phone's. The browser stands in for such a phone and takes the same branches.
export const isAndroid = true
export const isMobile = true
export const isPhone = true
