/**
 * The phone's app has them built in (see `app.json`), each as a family of its own. Android slants a family, but
 * of a plain file it wants a second one for italics, and takes the system's font without it.
 */
export const loadFonts = () => {}
