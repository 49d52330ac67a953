/** The phone's app has them built in, each under the name of its file (see `app.json`). */
export const loadFonts = () => {}
