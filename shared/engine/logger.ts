const logger = {
  action: (..._: Array<unknown>) => {},
  debug: (..._: Array<unknown>) => {},
  dump: async () => {},
  error: (..._: Array<unknown>) => {},
  info: (..._: Array<unknown>) => {},
  warn: (..._: Array<unknown>) => {},
}
export default logger
