import {MemoryZn} from '@/engine/zn/memory-zn'

// The store reads the phone's constants as it loads, so a measurement that uses it imports this first.
globalThis.Zn = new MemoryZn()
