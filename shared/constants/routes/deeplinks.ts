/**
 * Declares a single modal route, whose `errorSource` has 'app' as its one possible value.
 */
export interface DeeplinksModals {
  zarnithLinkError: {errorSource: 'app'}
}
