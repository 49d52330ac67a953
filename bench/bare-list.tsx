/*
 * Draws a bare FlashList of plain texts, as a baseline for the client's own lists. The texts come
 * from the window, and the page holds nothing else but a button. A tap on "Open" mounts the list
 * and one on "Close" unmounts it, so each opening draws it afresh.
 */
import {FlashList} from '@shopify/flash-list'
import {useState} from 'react'
import {createRoot} from 'react-dom/client'
import {Text, View} from 'react-native'

export interface BareList {
  /** Of each row; without it a row is as high as its texts. */
  height?: number
  /** The texts of each row. */
  rows: ReadonlyArray<ReadonlyArray<string>>
  startsAtEnd?: boolean
}

declare global {
  interface Window {
    bareList: BareList
  }
}

/**
 * Read once on loading, so the page has to set `window.bareList` before it adds this script.
 */
const {height, rows, startsAtEnd} = window.bareList

const App = () => {
  const [isOpen, setOpen] = useState(false)
  return (
    <View style={{flex: 1}}>
      <Text onPress={() => setOpen(!isOpen)}>{isOpen ? 'Close' : 'Open'}</Text>
      {isOpen && (
        <FlashList
          data={rows}
          initialScrollIndex={startsAtEnd ? rows.length - 1 : undefined}
          keyExtractor={(_row, index) => String(index)}
          renderItem={({item}) => (
            <View style={{height}}>
              {item.map((text, index) => (
                <Text key={index} style={{fontSize: 16}}>
                  {text}
                </Text>
              ))}
            </View>
          )}
        />
      )}
    </View>
  )
}

const place = document.getElementById('root')
if (place) createRoot(place).render(<App />)
