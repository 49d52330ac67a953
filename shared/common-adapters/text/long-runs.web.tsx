import {Fragment, type ReactNode} from 'react'

const longest = 200
// Up to the next place where a piece may end: accents and the like stay with their letter.
const fullPiece = new RegExp(`([^ \\n]{${longest}}\\p{M}{0,30})`, 'u')
// Unlike a character it isn't copied, and unlike <wbr> it leaves a text of one line in its line.
const seam = {display: 'inline-block'}

/**
 * The browser shapes all the rest of a word anew for each line that it breaks off, which takes many seconds where
 * somebody sends one word of thousands of letters.
 */
export const inPieces = (text: ReactNode): ReactNode => {
  if (Array.isArray(text)) return text.some(isLong) ? text.map(inPieces) : text
  if (!isLong(text)) return text
  return text.split(fullPiece).map((piece, index) =>
    index % 2 ? (
      <Fragment key={index}>
        {piece}
        <span style={seam} />
      </Fragment>
    ) : (
      piece
    )
  )
}

const isLong = (text: ReactNode): text is string => typeof text === 'string' && text.length > longest
