import {createContext} from 'react'

/** How high the thread and the input are together; 0 until that is known. */
export const MaxInputAreaContext = createContext(0)
