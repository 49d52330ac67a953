import type {DropViewProps} from './drop-view-props'

/** What another app lets go over it reaches only the browser's half: React Native knows no such thing. */
export const DropView = ({children}: DropViewProps) => children
