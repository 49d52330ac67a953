/** A phone's window has the right width by itself. */
export const keepToPhoneColumn = () => {}
