export * from './zarnith1/enums'
export * from './zarnith1/status-code'
