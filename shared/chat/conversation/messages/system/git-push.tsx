/*
 * Draws the notice about a push to a team's git repository. A new repository gets one sentence; an
 * ordinary push gets a block for each ref, with a heading and a timeline of its commits. The
 * repository's name leads to the repository, and a commit's hash to a path in the files tab. Both
 * links depend on what the message holds, and without it they become plain text.
 */
import {Box2, Text, TimelineMarker} from '@/common-adapters'
import {createNavigateToTeamRepo} from '@/constants/actions/git'
import type {MessageSystemGitPush} from '@/constants/chat'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import type {GitRefMetadata} from '@/constants/protocol/calls/chat-records'
import {GitPushType} from '@/constants/protocol/zarnith1/enums'
import {borderRadius, globalMargins, styleSheetCreate} from '@/styles'
import {useDispatch} from '@/util/container'
import {isPathElement} from '@/util/path-element'
import {pluralize} from '@/util/words'
import {useNotice} from './pieces'

/**
 * The list of commits needs the message too, since team and repository are part of a commit's
 * path.
 */
interface Props {
  message: MessageSystemGitPush
}

export const GitPush = ({message}: Props) => {
  const dispatch = useDispatch()
  const {pusher, pushType, refs, repo, repoID, team} = message
  const subject = useNotice(message).subject(pusher)
  // Without an ID there is nothing to open, and an undefined handler leaves the name as plain
  // text.
  const showRepo = repoID ? () => dispatch(createNavigateToTeamRepo({repoID, teamname: team})) : undefined
  if (pushType === GitPushType.createrepo)
    return (
      <Text type="BodySmall">
        {`${subject}created a new team repository called `}
        <Text type="BodySmallPrimaryLink" onClick={showRepo}>
          {repo}
        </Text>
        .
      </Text>
    )
  // Any kind of push other than these two draws nothing.
  if (pushType !== GitPushType.default) return null
  // Just the prefix for branches is cut off: in the repository "site", "refs/heads/main" reads
  // "site/main", while "refs/tags/v1" stays whole as "site/refs/tags/v1". A ref may come without
  // commits, which counts as 0 and leaves the timeline empty.
  return (
    <Box2 direction="vertical" gap="xtiny">
      {refs.map(({commits, refName}, index) => (
        <Box2 key={index} direction="vertical">
          <Text type="BodySmall">
            {`${subject}pushed ${commits?.length ?? 0} ${pluralize('commit', commits?.length)} to `}
            <Text type="BodySmall" onClick={showRepo}>
              {`${repo}/${refName.replace(/^refs\/heads\//, '')}`}
            </Text>
            :
          </Text>
          <Commits commits={commits ?? []} message={message} />
        </Box2>
      ))}
    </Box2>
  )
}

/** Whoever sent the notice chose these names, which must not lead out of the repository's folder. */
const commitPath = ({repo, team}: MessageSystemGitPush, hash: string) =>
  isPathElement(team) && isPathElement(repo) && /^[\da-f]+$/i.test(hash)
    ? `/zarnith/team/${team}/.znfs_autogit/${repo}/.znfs_autogit_commit_${hash}`
    : undefined

const Commits = ({commits, message}: Props & {commits: NonNullable<GitRefMetadata['commits']>}) => {
  const styles = useStyles()
  const dispatch = useDispatch()
  // The marker is told its place and the last index, so it can tell where the line ends: three
  // commits give places 0 to 2 and a max of 2. The commit's own message is renamed to summary
  // because message already means the notice.
  return commits.map(({commitHash, message: summary}, index) => {
    // Undefined if the team or repository fails the check for a path element, or if the hash has
    // anything but hex digits. The hash is then still shown, but can't be tapped. The path takes
    // the whole hash, though eight characters are displayed.
    const path = commitPath(message, commitHash)
    return (
      <Box2 key={index} direction="horizontal" gap="tiny">
        <TimelineMarker idx={index} max={commits.length - 1} style={styles.marker} />
        <Text
          style={styles.hash}
          type="Terminal"
          onClick={path ? () => dispatch(makeActionForOpenPathInFilesTab(path)) : undefined}
        >
          {commitHash.slice(0, 8)}
        </Text>
        <Text selectable lineClamp={1} type="BodySmall">
          {summary}
        </Text>
      </Box2>
    )
  })
}

const useStyles = styleSheetCreate(colors => ({
  hash: {
    backgroundColor: colors.blueLighter2,
    borderRadius,
    color: colors.blueDarkOrBlueLight,
    flexShrink: 0,
    fontSize: 12,
    marginVertical: globalMargins.xxtiny,
    paddingHorizontal: globalMargins.xtiny,
  },
  marker: {alignSelf: 'stretch', marginRight: 0},
}))
