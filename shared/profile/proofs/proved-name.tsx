import {Box, Text} from '@/common-adapters'
import {subtitle} from '@/constants/proofs'
import {styleSheetCreate} from '@/styles'

interface Props {
  isRevoked?: boolean
  name: string
  platform: string
}

export const ProvedName = ({isRevoked, name, platform}: Props) => {
  const styles = useStyles()
  const place = subtitle(platform)
  return (
    <Box>
      <Text center style={isRevoked ? styles.revoked : styles.name} type="Header">
        {name}
      </Text>
      {!!place && (
        <Text center style={styles.place} type="Body">
          {place}
        </Text>
      )}
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  name: {color: colors.blueDarkOrBlueLight},
  place: {color: colors.black_50},
  revoked: {color: colors.redDarkOrRed, textDecorationLine: 'line-through'},
}))
