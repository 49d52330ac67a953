import {render, screen} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Text} from '../text/text'
import {Box2} from './box'

const child = <Text type="Body">child</Text>

// Space comes between views, so an empty view at an end makes space there.
test.each<[string, ReactNode, 'tiny' | undefined, number]>([
  ['a child', child, 'tiny', 3],
  ['a child without a gap', child, undefined, 1],
  ['conditions that failed', [false, null, undefined], 'tiny', 0],
])('%s in a box with space at both ends', (_, children, gap, views) => {
  render(
    <Box2 gapEnd gapStart direction="vertical" gap={gap}>
      {children}
    </Box2>
  )
  expect(screen.root.children).toHaveLength(views)
})
