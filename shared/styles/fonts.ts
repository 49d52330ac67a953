/** None to load: the phone's app has them built in, each under the name of its file (see `app.json`). */
export const fonts: Record<string, number> = {}
