import {Avatar, Box, ClickableBox, Icon, NewMeta, Text} from '@/common-adapters'
import {fullNameOf, type GitInfo} from '@/constants/git'
import {globalMargins, styleSheetCreate} from '@/styles'
import {useSelector} from '@/util/container'
import {Details} from './details'

interface Props {
  expanded: boolean
  onToggle: (id: string) => void
  repo: GitInfo
}

export const Row = ({expanded, onToggle, repo}: Props) => {
  const styles = useStyles()
  const {id, teamname} = repo
  const isNew = useSelector(({git}) => git.isNew.has(id))
  const you = useSelector(({config}) => config.username)
  return (
    <Box style={expanded && styles.open}>
      <ClickableBox aria-expanded={expanded} role="button" style={styles.top} onClick={() => onToggle(id)}>
        <Icon sizeType="Tiny" type={expanded ? 'iconfont-caret-down' : 'iconfont-caret-right'} />
        {teamname ? <Avatar isTeam size={32} teamname={teamname} /> : <Avatar size={32} username={you} />}
        <Text lineClamp={1} style={styles.title} type="BodySemibold">
          {fullNameOf(repo)}
        </Text>
        {isNew && <NewMeta />}
      </ClickableBox>
      {expanded && <Details repo={repo} />}
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  open: {borderBottomColor: colors.black_10, borderBottomWidth: 1},
  title: {flexShrink: 1},
  top: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: globalMargins.tiny,
    minHeight: 56,
    paddingHorizontal: globalMargins.small,
  },
}))
