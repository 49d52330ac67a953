/*
 * Shows a button for each of two long texts, and draws the text of the one tapped.
 */
import {useState} from 'react'
import {createRoot} from 'react-dom/client'
import {InlineText} from '@/common-adapters/text/inline-text'

/**
 * Both are 20,000 characters long: 2 × 10,000 and 10 × 2,000, spaces included.
 */
const texts = {Word: 'AV'.repeat(10_000), Words: 'AVAVAVAVA '.repeat(2000)}

const App = () => {
  const [shown, setShown] = useState('')
  return (
    <div style={{width: '100%'}}>
      {Object.entries(texts).map(([name, text]) => (
        <button key={name} type="button" onClick={() => setShown(text)}>
          {name}
        </button>
      ))}
      <InlineText>{shown}</InlineText>
    </div>
  )
}

const place = document.getElementById('root')
if (place) createRoot(place).render(<App />)
