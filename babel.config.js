/**
 * Uses the Expo preset throughout; outside tests, files under `shared` also go through the local
 * `plain-exports` plugin.
 */
const {join} = require('node:path')

const isClient = file => !!file?.startsWith(join(__dirname, 'shared'))

module.exports = api => {
  const testing = api.env('test')
  return {
    overrides: testing ? [] : [{plugins: ['./scripts/plain-exports'], test: isClient}],
    presets: [['babel-preset-expo', testing ? {lazyImports: name => name.startsWith('./')} : {}]],
  }
}
