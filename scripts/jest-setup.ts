import {expect} from '@jest/globals'
import {TextInput} from 'react-native'
import {MemoryZn} from '@/engine/zn/memory-zn'
import {HiddenString} from '@/util/hidden-string'

globalThis.Zn = new MemoryZn()

// React Native's own stand-in lacks it.
TextInput.prototype.setSelection = jest.fn()

jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
// Nothing has a size in Jest, so lists would draw no rows.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  areDimensionsNotEqual: (a: number, b: number) => a !== b,
  measureFirstChildLayout: () => ({height: 800, width: 360, x: 0, y: 0}),
  measureItemLayout: () => ({height: 50, width: 360, x: 0, y: 0}),
  measureParentSize: () => ({height: 800, width: 360, x: 0, y: 0}),
}))
// Node can't load these: their classes inherit from the phone's.
jest.mock('expo-audio', () => ({}))
jest.mock('react-native-webview', () => ({WebView: 'WebView'}))
jest.mock('expo-contacts', () => ({getPermissionsAsync: async () => ({status: 'undetermined'})}))
jest.mock('expo-media-library', () => ({
  Asset: {create: jest.fn(async () => {})},
  requestPermissionsAsync: async () => ({granted: true}),
}))
jest.mock('expo-secure-store', () => {
  const items = new Map<string, string>()
  return {
    deleteItemAsync: async (key: string) => void items.delete(key),
    getItemAsync: jest.fn(async (key: string) => items.get(key) ?? null),
    setItemAsync: jest.fn(async (key: string, value: string) => void items.set(key, value)),
  }
})

// A private field keeps the text out of logs, but makes all hidden strings look equal to Jest.
expect.addEqualityTesters([
  (a: unknown, b: unknown) =>
    a instanceof HiddenString && b instanceof HiddenString ? a.stringValue() === b.stringValue() : undefined,
])
