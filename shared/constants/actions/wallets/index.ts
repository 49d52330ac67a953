export * from './accounts'
export * from './assets'
export * from './forms'
export * from './payments'
