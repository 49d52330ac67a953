import type {TodoItem, TodoType} from './state'

type Wording = Pick<TodoItem, 'confirmLabel' | 'icon' | 'instructions'>

const todo = (icon: Wording['icon'], confirmLabel = '', instructions = ''): Wording => ({
  confirmLabel,
  icon,
  instructions,
})

/** Those about an address or a number get their instructions with it. */
export const todoWordings: Record<TodoType, Wording> = {
  addEmail: todo(
    'icon-onboarding-email-add-48',
    'Add email',
    'Add an email address for security purposes, and to get important notifications.'
  ),
  addPhoneNumber: todo(
    'icon-onboarding-number-new-48',
    'Add number',
    'Add your phone number so your friends can find you.'
  ),
  annoncementPlaceholder: todo('iconfont-close'),
  avatarTeam: todo(
    'icon-onboarding-team-avatar-48',
    'Edit team avatar',
    'Change your team’s avatar from within the Zarnith app.'
  ),
  avatarUser: todo(
    'icon-onboarding-user-avatar-48',
    'Upload avatar',
    'Upload your profile picture, or an avatar.'
  ),
  bio: todo(
    'icon-onboarding-user-info-48',
    'Edit Profile',
    'Add your name, bio, and location to complete your profile.'
  ),
  chat: todo(
    'icon-onboarding-chat-48',
    'Start a chat',
    'Start a chat! All conversations on Zarnith are end-to-end encrypted.'
  ),
  device: todo(
    'icon-onboarding-computer-48',
    'Get the download link',
    'Install Zarnith on your computer. Until you have at least 2 devices, you risk losing data.'
  ),
  folder: todo(
    'icon-onboarding-folder-48',
    'Open a private folder',
    'Open an encrypted private folder with someone! They’ll only get notified once you drop files in it.'
  ),
  follow: todo(
    'icon-onboarding-follow-48',
    'Search people',
    'Follow at least one person on Zarnith. A "follow" is a signed snapshot of someone. It strengthens Zarnith and your own security.'
  ),
  gitRepo: todo(
    'icon-onboarding-git-48',
    'Create a repo',
    'Create an encrypted Git repository! Only you (and teammates) will be able to decrypt any of it. And it’s so easy!'
  ),
  legacyEmailVisibility: todo('icon-onboarding-email-searchable-48'),
  none: todo('iconfont-close'),
  paperkey: todo(
    'icon-onboarding-paper-key-48',
    'Create a paper key',
    'Please make a paper key. Unlike your account password, paper keys can provision new devices and recover data, for ultimate safety.'
  ),
  proof: todo(
    'icon-onboarding-proofs-48',
    'Prove your identities',
    'Add some proofs to your profile. The more you have, the stronger your cryptographic identity.'
  ),
  team: todo(
    'icon-onboarding-team-48',
    'Create a team!',
    'Create a team! Zarnith team chats are end-to-end encrypted - unlike Slack - and work for any kind of group, from casual friends to large communities.'
  ),
  teamShowcase: todo(
    'icon-onboarding-team-publicity-48',
    'Set publicity settings',
    "Tip: Zarnith team chats are private, but you can choose to publish that you're an admin. Check out the team settings on any team you manage."
  ),
  verifyAllEmail: todo('icon-onboarding-email-verify-48', 'Verify'),
  verifyAllPhoneNumber: todo('icon-onboarding-number-verify-48', 'Verify'),
}
