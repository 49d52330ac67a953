import {screen} from '@testing-library/react-native'
import {ConnectedAvatar} from '../avatar'
import {renderInClient} from '../testing'
import {FastImage} from './fast-image'
import {Image} from './image'

test.each([
  ['/cache/plan #2 100%.png', 'file:///cache/plan%20%232%20100%25.png'],
  ['/cache/picked%20one.png', 'file:///cache/picked%20one.png'],
  ['file:///cache/a.png', 'file:///cache/a.png'],
  ['http://localhost:1/a?b=c', 'http://localhost:1/a?b=c'],
])('every kind of picture shows %s', async (file, uri) => {
  jest.useFakeTimers()
  await renderInClient(
    <>
      <Image src={file} />
      <FastImage source={{uri: file}} />
      <ConnectedAvatar imageOverrideUrl={file} size={32} />
    </>
  )
  expect(JSON.stringify(screen.toJSON()).split(`"uri":"${uri}"`)).toHaveLength(4)
})
