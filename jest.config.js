const preset = require('jest-expo/android/jest-preset')

// Components are tested as they run in the app, compiled by React Compiler.
const transform = Object.fromEntries(
  Object.entries(preset.transform).map(([pattern, use]) => {
    if (!Array.isArray(use) || use[0] !== 'babel-jest') return [pattern, use]
    const [name, options] = use
    return [pattern, [name, {...options, caller: {...options.caller, supportsReactCompiler: true}}]]
  })
)

// These hand React Native their modern modules, which Node runs only when compiled.
const compiled = ['@reduxjs', 'immer', 'react-redux', 'reselect', 'yoga-layout']
const transformIgnorePatterns = preset.transformIgnorePatterns.map(pattern =>
  pattern.replace('(?!(', `(?!(${compiled.join('|')}|`)
)

// Tests show times, which must read the same everywhere.
process.env.TZ = 'UTC'

module.exports = {
  ...preset,
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFilesAfterEnv: ['./scripts/jest-setup.ts'],
  // The first test of a file also compiles what it needs, which with an empty cache is most of the app.
  testTimeout: 120_000,
  testMatch: ['<rootDir>/{shared,service,scripts}/**/*.test.{ts,tsx}'],
  transform,
  transformIgnorePatterns,
}
