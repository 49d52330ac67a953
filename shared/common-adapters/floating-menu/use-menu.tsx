import type {ComponentProps} from 'react'
import {usePopup2} from '../popups/use-popup'
import {FloatingMenu} from '.'

type Menu = Pick<ComponentProps<typeof FloatingMenu>, 'closeText' | 'header' | 'items'>

/**
 * A menu that closes with the choice. Place `popup` anywhere in its owner.
 *
 *     const {popup, toggleShowingPopup} = useMenu(() => ({items: [{onClick: block, title: 'Block'}]}))
 */
export const useMenu = (describe: () => Menu) =>
  usePopup2(({hide}) => <FloatingMenu closeOnSelect visible {...describe()} onHidden={hide} />)
