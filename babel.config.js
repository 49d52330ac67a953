module.exports = api => {
  const testing = api.env('test')
  return {
    presets: [['babel-preset-expo', testing ? {lazyImports: name => name.startsWith('./')} : {}]],
  }
}
