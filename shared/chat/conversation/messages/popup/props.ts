import type {Message} from '@/constants/chat'

/** What every kind's menu is given. */
export interface PopupProps<Kind extends Message> {
  message: Kind
  /** Closes the menu. */
  onHidden: () => void
}
