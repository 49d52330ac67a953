import {Box, ConnectedNameWithIcon, ScrollView, Text, useTapPause} from '@/common-adapters'
import {globalMargins, hairlineWidth, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'

export const FollowSuggestions = () => {
  const styles = useStyles()
  const suggestions = useSelector(({people}) => people.followSuggestions)
  const pause = useTapPause(suggestions.map(({username}) => username).join())
  return (
    <Box style={styles.card}>
      <Text style={styles.title} type="BodySmallSemibold">
        Consider following...
      </Text>
      <ScrollView
        horizontal
        contentContainerStyle={[styles.tiles, pause]}
        showsHorizontalScrollIndicator={false}
      >
        {suggestions.map(({fullName, username}) => (
          <ConnectedNameWithIcon
            key={username}
            colorFollowing
            containerStyle={styles.tile}
            metaOne={fullName}
            size="small"
            username={username}
            onClick="profile"
          />
        ))}
      </ScrollView>
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  card: {
    borderBottomColor: colors.black_10,
    borderBottomWidth: hairlineWidth,
    gap: globalMargins.tiny,
    paddingVertical: globalMargins.small,
  },
  tile: {
    backgroundColor: colors.blueGrey,
    borderRadius: 12,
    justifyContent: 'center',
    minHeight: 124,
    padding: globalMargins.xtiny,
    width: 112,
  },
  tiles: {gap: globalMargins.tiny, paddingHorizontal: globalMargins.small},
  title: {paddingHorizontal: globalMargins.small},
}))
