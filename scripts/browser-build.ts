import type {BuildOptions} from 'esbuild'

/** Bundles modules of the client with their browser halves, as for production. */
export const browserBuild = {
  alias: {'react-native': 'react-native-web'},
  bundle: true,
  define: {__DEV__: 'false', 'process.env.NODE_ENV': '"production"'},
  resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
} satisfies BuildOptions
