import {defaultPath} from '@/constants/fs/paths'
import {getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'

/** The folder or file on view, if the user is in Files. */
export const getShownPath = () => {
  const screen = getVisibleScreen()
  if (screen?.name === 'fsRoot') return getRouteParamsFromRoute(screen, 'fsRoot')?.path ?? defaultPath
  return getRouteParamsFromRoute(screen, 'barePreview')?.path
}
