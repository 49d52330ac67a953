import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {Box2, SaveError, SaveIndicator, Text} from '@/common-adapters'
import {globalStyles} from '@/styles'

interface Props {
  children: ReactNode
  error?: Error
  /** Left out where nothing is to tell of saving. */
  saving?: boolean
  style?: StyleProp<ViewStyle>
  title: string
}

/** A control below its heading, and how saving it goes. */
export const Setting = ({children, error, saving, style, title}: Props) => (
  <Box2 direction="vertical" gap="tiny" style={style}>
    <Box2 direction="horizontal">
      <Text heading style={globalStyles.flexOne} type="BodySmallSemibold">
        {title}
      </Text>
      {saving !== undefined && (
        <SaveIndicator
          failed={!!error}
          minSavingTimeMs={300}
          savedTimeoutMs={2500}
          saving={saving}
          style={{height: 19}}
        />
      )}
    </Box2>
    <SaveError error={error} />
    {children}
  </Box2>
)
