import {View} from 'react-native'
import {encode} from 'uqr'

const ink = 'rgb(76, 142, 255)'

/** Each stretch of dark modules in a row is one view. */
const toRuns = (row: ReadonlyArray<boolean>) =>
  [...row.map(Number).join('').matchAll(/1+/g)].map(({0: run, index}) => ({from: index, length: run.length}))

/** A QR code without its quiet zone. A text that is too long for the usual size makes it larger. */
export const QrImage = ({code, cellSize = 8}: {cellSize?: number; code: string}) => {
  const {data, size} = encode(code, {boostEcc: false, border: 0, ecc: 'L', minVersion: 4})
  const cell = cellSize / 2
  return (
    <View aria-label="QR code" role="img" style={{height: size * cell, width: size * cell}}>
      {data.flatMap((row, y) =>
        toRuns(row).map(({from, length}) => (
          <View
            key={y * size + from}
            style={{
              backgroundColor: ink,
              height: cell,
              left: from * cell,
              position: 'absolute',
              top: y * cell,
              width: length * cell,
            }}
          />
        ))
      )}
    </View>
  )
}
