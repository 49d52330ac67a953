import type {ReactNode} from 'react'
import {Image} from 'react-native'
import {Avatar, Text} from '@/common-adapters'
import {Row} from '../common/row'
import type {ContactEntry} from './use-contacts'

interface Props {
  after: ReactNode
  contact: ContactEntry
  onClick?: () => void
}

const picture = {borderRadius: 16, height: 32, width: 32}

export const ContactRow = ({contact: {name, pictureUri, value, valueFormatted = value}, ...row}: Props) => (
  <Row
    {...row}
    before={
      pictureUri ? <Image source={{uri: pictureUri}} style={picture} /> : <Avatar size={32} username="" />
    }
  >
    <Text lineClamp={1} type="BodySemibold">
      {name || valueFormatted}
    </Text>
    {!!name && (
      <Text lineClamp={1} type="BodySmall">
        {valueFormatted}
      </Text>
    )}
  </Row>
)
