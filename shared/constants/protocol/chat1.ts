export * from './chat1/enums'
