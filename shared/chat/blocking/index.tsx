import {useState} from 'react'
import {
  Animation,
  CancelLink,
  Divider,
  ErrorBanner,
  footerWith,
  Icon,
  List,
  Modal,
  SectionDivider,
  SpokenTitle,
} from '@/common-adapters'
import {createGetBlockState} from '@/constants/actions/users'
import type {ScreenProps} from '@/constants/routes/route-table'
import {globalMargins, styleSheetCreate, useColors} from '@/styles'
import {useSelector} from '@/util/container'
import {useLoadAction} from '@/util/use-load-action'
import {useNavigate} from '@/util/use-navigate'
import {CheckboxRow} from './checkbox-row'
import {type Choice, firstChoices, offersToLeave, peopleOf, shownFor, wishesOf} from './choices'
import {useFinish} from './use-finish'
import {UserRows} from './user-rows'

/** Blocks, hides and reports people, and leaves what they have added the user to. Nothing is sent before "Finish". */
export const BlockModal = ({route: {params = {}}}: ScreenProps<'chatBlockingModal'>) => {
  const colors = useColors()
  const {close} = useNavigate()
  const styles = useStyles()
  const {adderUsername, otherUsernames} = peopleOf(params)
  const [choices, setChoices] = useState(() => firstChoices(params))
  const blockMap = useSelector(({users}) => users.blockMap)
  const usernames = adderUsername ? [adderUsername, ...otherUsernames] : otherUsernames
  const {hasLoaded, loading} = useLoadAction(usernames.length > 0 && createGetBlockState({usernames}))
  const isLoading = loading && !hasLoaded
  const {error, submit, waiting} = useFinish(wishesOf(params, choices, blockMap))

  /** What is under way heeds no more changes. */
  const change: typeof setChoices = next => {
    if (!waiting) setChoices(next)
  }
  const choose = (username: string, choice: Choice) =>
    change(last => ({
      ...last,
      newBlocks: new Map(last.newBlocks).set(username, {...last.newBlocks.get(username), ...choice}),
    }))
  const rowsOf = (username: string) => (
    <UserRows
      canReport={!adderUsername || username === adderUsername}
      choice={shownFor(choices, blockMap, username)}
      hasTranscript={!!params.convID}
      isDirect={username === adderUsername && params.context === 'message-popup'}
      username={username}
      verb={params.filterUserByDefault ? 'Filter' : 'Block'}
      onChange={choice => choose(username, choice)}
    />
  )
  const top = (
    <>
      {offersToLeave(params) && (
        <>
          <CheckboxRow
            disabled={!!params.team && !adderUsername && otherUsernames.length === 0}
            on={choices.blockTeam}
            text={`Leave and block ${params.team || 'this conversation'}`}
            onChange={blockTeam => change({...choices, blockTeam})}
          />
          <Divider />
        </>
      )}
      {!!adderUsername && rowsOf(adderUsername)}
      {otherUsernames.length > 0 && (
        <SectionDivider label={`Also block ${adderUsername ? 'others' : 'individuals'}?`} />
      )}
    </>
  )
  return (
    <Modal
      noScrollView
      banners={<ErrorBanner error={error} />}
      footer={footerWith({
        disabled: isLoading,
        label: 'Finish',
        onClick: () => submit(),
        type: 'Danger',
        waiting,
      })}
      header={{
        leftButton: <CancelLink isLocked={waiting} onClick={close} />,
        title: (
          <SpokenTitle title="Block and report">
            <Icon color={colors.red} sizeType="Big" type="iconfont-user-block" />
          </SpokenTitle>
        ),
      }}
    >
      {isLoading ? (
        <Animation animationType="spinner" style={styles.spinner} />
      ) : (
        <List
          items={otherUsernames}
          ListHeaderComponent={top}
          renderItem={({index, item: username}) => (
            <>
              {index > 0 && <Divider />}
              {rowsOf(username)}
            </>
          )}
        />
      )}
    </Modal>
  )
}

const useStyles = styleSheetCreate(() => ({
  spinner: {alignSelf: 'center', height: 48, margin: globalMargins.large, width: 48},
}))
