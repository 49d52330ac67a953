// The phone has the fonts built in, each under the name of its file: see `app.json`.
export {}
