import {Box2, Icon, Markdown, Text} from '@/common-adapters'
import {createStartAccountReset} from '@/constants/actions/autoreset'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {webHost} from '@/constants/web-links'
import {SignupScreen} from '@/login/frame'
import {useDispatch, useSelector} from '@/util/container'
import openURL from '@/util/open-url'
import {useNavigate} from '@/util/use-navigate'
import {explain, type Sentence, type WayOut} from './explanations'

const Words = ({sentence}: {sentence: Sentence}) => {
  const dispatch = useDispatch()
  const username = useSelector(({provision}) => provision.username)
  const waysOut: Record<WayOut, () => void> = {
    home: () => openURL(`https://${webHost}`),
    resetAccount: () => dispatch(createStartAccountReset({skipPassword: false, username})),
    resetPassword: () => openURL(`https://${webHost}/#password-reset`),
  }
  return [sentence].flat().map(part => {
    if (typeof part === 'string') return part
    return 'command' in part ? (
      <Text key={part.command} type="TerminalInline">
        {part.command}
      </Text>
    ) : (
      <Text key={part.text} type="BodyPrimaryLink" onClick={waysOut[part.to]}>
        {part.text}
      </Text>
    )
  })
}

export const ProvisionErrorScreen = () => {
  const {close} = useNavigate()
  const error = useSelector(({provision}) => provision.finalError)
  const {options, paragraphs} = explain(error)
  return (
    <SignupScreen noBackground buttons={[{label: 'Close', onClick: close}]}>
      <Icon type="icon-illustration-zen-240-180" />
      <Text center type="Header">
        Oops, something went wrong.
      </Text>
      {error?.code === StatusCode.sckeynotfound && error.desc ? (
        <Markdown>{error.desc}</Markdown>
      ) : (
        paragraphs.map((sentence, index) => (
          <Text key={index} center selectable type="Body">
            <Words sentence={sentence} />
          </Text>
        ))
      )}
      {options && (
        <Box2 fullWidth direction="vertical" gap="tiny">
          <Text type="BodySemibold">You have options:</Text>
          {options.map((sentence, index) => (
            <Text key={index} type="Body">
              {' - '}
              <Words sentence={sentence} />
            </Text>
          ))}
        </Box2>
      )}
    </SignupScreen>
  )
}
