import {Box2, Checkbox, ClickableBox, Text, touchSlop, useLock} from '@/common-adapters'
import {createSubmitResetPrompt} from '@/constants/actions/recover-password'
import {actuallyResetWaitingKey} from '@/constants/autoreset'
import {ResetPromptResponse} from '@/constants/protocol/zarnith1'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useNavigate} from '@/util/use-navigate'
import {useTicks} from '@/util/use-ticks'
import {ResetScreen} from './screen'

const losses = {
  data: 'You will lose your personal chats, files and git data.',
  teams:
    "You will be removed from teams. If you were the last owner or admin of a team, it'll be orphaned and unrecoverable.",
  wallet: (
    <>
      You will <Text type="BodyExtrabold">lose access to your wallet funds</Text> if you haven't backed up
      your Stellar private keys outside of Zarnith.
    </>
  ),
  identity: "Cryptographically, you'll be a whole new person.",
}

export const ConfirmReset = () => {
  const dispatch = useDispatch()
  const {close} = useNavigate()
  const hasWallet = useSelector(({autoreset}) => autoreset.hasWallet)
  const waiting = useAnyWaiting(actuallyResetWaitingKey)
  const isShut = useLock(waiting)
  const {ticked, toggle} = useTicks()
  const shown = Object.entries(losses).filter(([name]) => hasWallet || name !== 'wallet')
  const answer = (action: ResetPromptResponse) => () => dispatch(createSubmitResetPrompt({action}))
  const cancel = waiting ? undefined : answer(ResetPromptResponse.cancelReset)
  return (
    <ResetScreen
      buttons={[
        {
          disabled: shown.some(([name]) => !ticked.includes(name)),
          label: 'Yes, reset account',
          onClick: answer(ResetPromptResponse.confirmReset),
          type: 'Danger',
          waiting,
        },
        {
          disabled: isShut,
          label: 'Close',
          onClick: waiting ? close : answer(ResetPromptResponse.nothing),
          type: 'Dim',
        },
      ]}
      icon="iconfont-skull"
      isLocked={waiting}
    >
      <Text center type="Header">
        Go ahead with reset?
      </Text>
      <Text center type="Body">
        {'You can now fully reset your account.\nPlease check the boxes below:'}
      </Text>
      <Box2 fullWidth direction="vertical">
        {shown.map(([name, loss]) => (
          <Checkbox
            key={name}
            checked={ticked.includes(name)}
            labelComponent={<Text type="Body">{loss}</Text>}
            onCheck={() => toggle(name)}
          />
        ))}
      </Box2>
      <ClickableBox accessible={false} hitSlop={touchSlop(20)} onClick={cancel}>
        <Text center type="Body">
          Or you can{' '}
          <Text type="BodyPrimaryLink" onClick={cancel}>
            cancel the reset
          </Text>
          .
        </Text>
      </ClickableBox>
    </ResetScreen>
  )
}
