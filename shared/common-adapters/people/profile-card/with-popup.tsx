import {type ReactNode, useState} from 'react'
import {useSelector} from '@/util/container'
import {FloatingMenu} from '../../floating-menu'
import {ProfileCard} from '.'

interface Props {
  /** Draws the name, and opens the card on a long press. */
  children: (onLongPress?: () => void) => ReactNode
  username: string
}

/** Tells who somebody is. Nobody needs that of themselves. */
export const WithProfileCardPopup = ({children, username}: Props) => {
  const isYou = useSelector(state => state.config.username === username)
  const [visible, setVisible] = useState(false)
  if (isYou) return children()
  const hide = () => setVisible(false)
  return (
    <>
      {children(() => setVisible(true))}
      {visible && (
        <FloatingMenu
          closeOnSelect
          visible
          header={<ProfileCard username={username} onHide={hide} />}
          items={[]}
          onHidden={hide}
        />
      )}
    </>
  )
}
