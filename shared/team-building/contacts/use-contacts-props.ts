import {shallowEqual} from 'react-redux'
import {createEditContactImportEnabled, createRequestContactPermissions} from '@/constants/actions/settings'
import {useDispatch, useSelector} from '@/util/container'

/** How the import of the phone's contacts is offered, if at all, and the way to begin it. */
export const useContactsProps = () => {
  const dispatch = useDispatch()
  const {importEnabled, importPromptDismissed, permissionStatus} = useSelector(
    ({settings}) => settings.contacts,
    shallowEqual
  )
  const isOffered = importEnabled === false && permissionStatus !== 'denied'
  return {
    offer: isOffered && (importPromptDismissed ? ('row' as const) : ('banner' as const)),
    onImportContacts: () =>
      dispatch(
        permissionStatus === 'granted'
          ? createEditContactImportEnabled({enable: true, fromSettings: false})
          : createRequestContactPermissions({fromSettings: false, thenToggleImportOn: true})
      ),
  }
}
