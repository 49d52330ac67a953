import {leftToRight} from '@/util/directions'

/** An address or a file's name: neither marks in it nor the words around it turn its letters around. */
export const AsWritten = ({children}: {children: string}) => leftToRight(children)
