import {Avatar, Box2, Checkbox, Dropdown, DropdownButton, Text} from '@/common-adapters'
import type {BotPublicCommands, ConversationIDKey} from '@/constants/chat'
import {globalMargins} from '@/styles'
import type {Channels} from './channel-picker'
import {CommandsLabel} from './commands-label'

/** What the user lets a bot read. */
export interface BotForm {
  allowCommands: boolean
  allowMentions: boolean
  /** None means all. */
  convs: ReadonlyArray<ConversationIDKey>
  restricted: boolean
}

interface FormProps {
  form: BotForm
  onChange: (change: Partial<BotForm>) => void
}

interface ReviewProps extends FormProps {
  channels: Channels
  commands?: BotPublicCommands
  onPickChannels: () => void
  teamname: string
  username: string
}

const summaryOf = ([first, ...others]: BotForm['convs'], channels: Channels) => {
  if (!first) return 'all channels'
  return others.length > 0 ? `${others.length + 1} channels` : `#${channels.get(first)?.channelname ?? ''}`
}

export const Review = ({
  channels,
  commands,
  form,
  onChange,
  onPickChannels,
  teamname,
  username,
}: ReviewProps) =>
  form.restricted ? (
    <Box2 direction="vertical" gap="tiny">
      <Text heading type="BodyBig">
        It will be able to read:
      </Text>
      <Checkbox
        checked={form.allowCommands}
        labelComponent={<CommandsLabel commands={commands} />}
        onCheck={allowCommands => onChange({allowCommands})}
      />
      <Checkbox
        checked={form.allowMentions}
        labelComponent={<Text type="Body">{`messages it has been mentioned in with @${username}`}</Text>}
        onCheck={allowMentions => onChange({allowMentions})}
      />
      {!!teamname && (
        <>
          <Text heading type="BodyBig">
            In these channels:
          </Text>
          <DropdownButton
            selected={
              <Box2 direction="horizontal" gap="tiny">
                <Avatar size={16} teamname={teamname} />
                <Text
                  lineClamp={1}
                  type="BodySemibold"
                >{`${teamname} (${summaryOf(form.convs, channels)})`}</Text>
              </Box2>
            }
            toggleOpen={onPickChannels}
          />
        </>
      )}
      <Text type="BodySmall">
        This bot will not be able to read any other messages, channels, files, or repositories.
      </Text>
    </Box2>
  ) : (
    <Box2 direction="vertical" gap="tiny">
      <Text type="Body">
        <Text type="BodySemibold">Warning:</Text> This bot will be able to read all messages, channels, files,
        and repositories.
      </Text>
      <Text type="Body">
        <Text type="BodyPrimaryLink" onClick={() => onChange({restricted: true})}>
          Install as a restricted bot
        </Text>{' '}
        if you’d like to customize which messages are encrypted for this bot.
      </Text>
    </Box2>
  )

const kind = (title: string, detail: string) => (
  <Box2 key={title} fullWidth direction="vertical" style={{padding: globalMargins.tiny}}>
    <Text type="BodySemibold">{title}</Text>
    <Text type="BodySmall">{detail}</Text>
  </Box2>
)

const kinds = [
  kind('Restricted bot (recommended)', 'Customize which messages get encrypted for this bot.'),
  kind('Unrestricted bot', 'All messages will be encrypted for this bot.'),
]

export const TypeChoice = ({form, onChange}: FormProps) => (
  <>
    <Text center type="BodySmall">
      Install as
    </Text>
    <Dropdown
      items={kinds}
      selected={kinds[form.restricted ? 0 : 1]}
      onChangedIdx={index => onChange({restricted: index === 0})}
    />
  </>
)
