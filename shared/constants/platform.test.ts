// Checks at which levels the two flags turn true, loading the module afresh each time because it
// computes them on import.
test.each([
  [23, [true, false]],
  [25, [true, false]],
  [26, [true, true]],
  ['34', [true, true]],
])('on a phone of level %j', (version, newerThan) => {
  jest.isolateModules(() => {
    Object.defineProperty(require('react-native').Platform, 'Version', {value: version})
    const {isAndroidNewerThanM, isAndroidNewerThanN} = require('./platform')
    expect([isAndroidNewerThanM, isAndroidNewerThanN]).toEqual(newerThan)
  })
})
