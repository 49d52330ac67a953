const {getDefaultConfig} = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// A module runs when it is first used, so a screen costs nothing before it is opened.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: true, inlineRequires: true},
})

module.exports = config
