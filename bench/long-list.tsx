/*
 * Fills the page with a list of 10,000 rows and counts in `window.seen` how many scroll events
 * found no row on view.
 */
import {createRoot} from 'react-dom/client'
import {List} from '@/common-adapters/lists/list'
import {ListItem2} from '@/common-adapters/lists/list-item2'
import {Text} from '@/common-adapters/text/text'

declare global {
  interface Window {
    seen: {empty: number; frames: number}
  }
}

const names = Array.from({length: 10_000}, (_, index) => `Person ${index}`)

const place = document.getElementById('root')
if (place)
  createRoot(place).render(
    <List
      items={names}
      renderItem={({index, item: name}) => (
        <ListItem2
          body={<Text type="BodySemibold">{name}</Text>}
          firstItem={index === 0}
          icon={<Text type="Header">{name.slice(-1)}</Text>}
          type="Large"
          onClick={() => {}}
        />
      )}
    />
  )

const hasRow = (y: number) => document.elementFromPoint(200, y)?.closest('[role=button]')

// Looks at what has been on view before the list hears that it has moved.
window.seen = {empty: 0, frames: 0}
/**
 * A frame is empty if none of four heights has a row: in a window 840 high these are 84, 336, 588
 * and 756.
 */
const look = () => {
  window.seen.frames++
  if (![0.1, 0.4, 0.7, 0.9].some(part => hasRow(part * window.innerHeight))) window.seen.empty++
}
// Scroll events of an element don't bubble, so the window hears them only while capturing.
window.addEventListener('scroll', look, true)
