import type {ReactNode} from 'react'
import {Box2, Emoji, Icon, Text} from '@/common-adapters'
import type {IconType} from '@/common-adapters/icon'
import {createNavigateAppend, createSwitchTab} from '@/constants/actions/route-tree'
import {webHost} from '@/constants/web-links'
import {globalMargins} from '@/styles'
import {appendNewChatBuilder} from '@/team-building/open'
import type {Action} from '@/util/action'
import {currentVersion, lastLastVersion, lastVersion, zarnithFM} from './versions'

export interface Feature {
  content: ReactNode
  image?: IconType
  /** Leads to the feature. */
  primary?: {action: Action; label: string}
  /** Leads to a page about it. */
  secondary?: {label: string; url: string}
  /** The content is more than one text. */
  unwrapped?: boolean
}

interface Release {
  features: ReadonlyArray<Feature>
  title?: string
  version: string
}

const withEmoji = (text: string, name: string) => (
  <>
    {text} <Emoji emojiName={name} size={globalMargins.small} />
  </>
)

/** The newest first. */
export const releases: ReadonlyArray<Release> = [
  {
    features: [
      {
        content:
          'The Teams tab is all new: members, channels and invitations of a team are now in one place.',
        primary: {action: createSwitchTab({tab: 'tabs.teamsTab'}), label: 'Go to Teams'},
      },
    ],
    version: currentVersion,
  },
  {
    features: [
      {
        content: (
          <Box2 direction="vertical" gap="xtiny">
            <Text type="BodySmall">Leaf through all pictures of a conversation.</Text>
            <Box2 direction="horizontal" gap="xtiny">
              <Text type="BodySmall">Is a pony what you were missing?</Text>
              <Icon type="release-5.4.0-pony" />
            </Box2>
            <Text type="BodySmall">{withEmoji('Give your team emoji of its own.', ':sparkles:')}</Text>
          </Box2>
        ),
        image: 'release-5.4.0-emoji',
        unwrapped: true,
      },
    ],
    title: 'Last release',
    version: lastVersion,
  },
  {
    features: [
      {
        content: withEmoji('More room to talk: Zarnith runs on the iPad.', ':sparkles:'),
        image: 'release-5.3.0-ipad',
      },
      {
        content: 'The search in your chats also finds open teams that you can join.',
        image: 'release-5.3.0-open-teams',
      },
      {
        content: withEmoji(
          'Encrypt, decrypt, sign and verify any text, right here in the app.',
          ':closed_lock_with_key:'
        ),
        image: 'release-5.2.0-crypto',
        primary: {action: createNavigateAppend({path: ['settingsTabs:cryptoTab']}), label: 'Try it'},
      },
      {
        content: 'Invite bots into a conversation. You decide how much of it they may read.',
        image: 'release-5.2.0-bots',
        secondary: {label: 'Read more', url: `https://${webHost}/blog/bots`},
      },
      {content: 'Block a spammer, and report them to us in the same step.', image: 'release-5.1.0-blocking'},
      {
        content: 'Stay signed in to several accounts, and switch between them in a moment.',
        image: 'release-4.7.0-fast-user-switching',
      },
      {
        content: 'Sync your favourite folders, and they are with you when the network is not.',
        image: 'release-4.8.0-file-sync',
      },
      {
        content: 'No hand free to type? Hold the microphone and say it.',
        image: 'release-4.8.0-audio-messages',
      },
      {
        content: 'Dark mode is here, always or whenever your phone uses it.',
        image: 'release-4.7.0-dark-mode',
        primary: {
          action: createNavigateAppend({path: ['settingsTabs.displayTab']}),
          label: 'Open display settings',
        },
      },
      {
        content: withEmoji(
          'A phone number or an email address is enough to start a conversation.',
          ':phone:'
        ),
        primary: {action: appendNewChatBuilder(), label: 'Try it'},
        secondary: {label: 'Read the doc', url: `https://${webHost}/docs/chat/phones-and-emails`},
      },
      {
        content: withEmoji('Pin a message, and it stays on top for everybody.', ':pushpin:'),
        image: 'release-4.7.0-pinned-messages',
      },
      {
        content: (
          <>
            Listen to <Icon sizeType="Small" type="iconfont-radio" />{' '}
            <Text type="BodySmallSemibold">{zarnithFM}</Text> to get updates and new features.
          </>
        ),
        image: 'release-4.7.0-zarnith-fm',
      },
    ],
    title: 'Previous releases',
    version: lastLastVersion,
  },
]
