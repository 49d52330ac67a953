import {createOpenAppSettings} from '@/constants/actions/config'
import {createUpdateHasPermissions} from '@/constants/actions/push'
import {androidCheckPushPermissions, androidRequestPushPermissions} from '@/engine/native-module'
import {listenAction} from '@/util/listener'

export const initPushPermissions = () => {
  listenAction('push:requestPermissions', async (_state, _action, {dispatch}) => {
    dispatch(createOpenAppSettings())
    await androidRequestPushPermissions()
    return createUpdateHasPermissions({hasPermissions: await androidCheckPushPermissions()})
  })
}
