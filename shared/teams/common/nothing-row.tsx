import {Text} from '@/common-adapters'
import {globalMargins} from '@/styles'
import {makeSingleRow} from './sections'

/** In place of a list that is empty. */
export const makeNothingRow = (text: string) =>
  makeSingleRow(
    'nothing',
    <Text center style={{padding: globalMargins.medium}} type="BodySmall">
      {text}
    </Text>
  )
