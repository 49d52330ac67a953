// The stand-ins don't know who takes a touch, so React Native's own code draws this, on a made-up phone.
jest.unmock('react-native/Libraries/Components/View/View')
jest.unmock('react-native/Libraries/Components/View/ViewNativeComponent')
jest.unmock('react-native/Libraries/NativeComponent/NativeComponentRegistry')
jest.mock('react-native/src/private/webapis/dom/nodes/specs/NativeDOM', () => ({
  __esModule: true,
  default: {linkRootNode: () => ({}), measure: () => {}},
}))

type SendEvent = (view: object, name: string, event: object) => void

/**
 * The renderer's own handle for each view, by `testID`: an event has to carry it to reach that
 * view.
 */
const views = new Map<string, object>()
/**
 * The renderer calls this when a view becomes the responder, so no call means that nobody took the
 * touch.
 */
const setIsJSResponder = jest.fn()
let sendEvent: SendEvent

const createNode = (tag: number, _name: string, _root: number, props: {testID?: string}, view: object) => {
  if (props.testID) views.set(props.testID, view)
  return {tag}
}

/**
 * Every touch lands on the same point, so only target and time tell them apart. The end is sent
 * with no touches left, because the one finger is gone.
 */
const touch = (name: string, at: number, end: 'topTouchCancel' | 'topTouchEnd') => {
  const finger = {identifier: 0, pageX: 200, pageY: 300, target: name, timestamp: at}
  const view = views.get(name) ?? {}
  const send = (type: string, touches: ReadonlyArray<object>) =>
    sendEvent(view, type, {...finger, changedTouches: [finger], touches})
  send('topTouchStart', [finger])
  send(end, [])
}
const tap = (name: string, at: number) => touch(name, at, 'topTouchEnd')
/** A phone cancels the touch as soon as it scrolls. */
const scroll = (name: string, at: number) => touch(name, at, 'topTouchCancel')

test('the rest of a double tap presses nothing, is left to a list that it may begin to scroll, and is over with that', () => {
  const fabric = {
    createNode,
    registerEventHandler: (handler: SendEvent) => {
      sendEvent = handler
    },
    setIsJSResponder,
  }
  // Whatever else the renderer asks for is answered with a function that returns an empty object.
  Object.assign(globalThis, {
    nativeFabricUIManager: new Proxy(fabric, {
      get: (known, name) => Reflect.get(known, name) ?? (() => ({})),
    }),
  })
  // The renderer picks up the native side while it loads, so the modules are loaded afresh once
  // that is in place.
  jest.resetModules()
  const {act}: typeof import('react') = require('react')
  const {Pressable}: typeof import('react-native') = require('react-native')
  const {TapGuard}: typeof import('./tap-guard') = require('./tap-guard')
  const {render} = require('react-native/Libraries/Renderer/implementations/ReactFabric-dev')
  const pressed: Array<string> = []
  act(() => {
    render(
      <TapGuard>
        {['first', 'second'].map(name => (
          <Pressable key={name} testID={name} onPress={() => pressed.push(name)} />
        ))}
      </TapGuard>,
      1,
      null,
      true
    )
  })

  tap('first', 1000)
  expect(setIsJSResponder).toHaveBeenCalled()
  setIsJSResponder.mockClear()
  // Only 200 ms after the first tap, this one is left over: no press, and no responder. At 2000
  // the gap is 800 ms, and the same view is pressed.
  tap('second', 1200)
  expect(setIsJSResponder).not.toHaveBeenCalled()
  tap('second', 2000)
  expect(pressed).toEqual(['first', 'second'])

  // The cancelled touch makes the guard forget the tap before it, so the one at 2300 counts.
  scroll('second', 2100)
  tap('first', 2300)
  expect(pressed).toEqual(['first', 'second', 'first'])
})
