export * from './stellar1/enums'
