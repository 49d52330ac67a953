import type {Platform} from '@/constants/proofs'

/** How a proof gets onto a platform. */
interface Posting {
  /** Opened before the proof can be looked for. */
  form?: {label: string; url: string}
  /** What stands between two asterisks is stressed. */
  instructions?: string
  /** The form holds the proof already. */
  isPrefilled?: boolean
  note?: string
  /** The addresses at which the proof may be served. */
  places?: ReadonlyArray<{label: string; url: string}>
  submitLabel?: string
}

export const postingOf = (platform: Platform, username: string, proof: string): Posting | undefined => {
  switch (platform) {
    case 'twitter':
      return {
        form: {
          label: 'Tweet it now',
          url: proof && `https://twitter.com/home?status=${encodeURIComponent(proof)}`,
        },
        instructions: 'Please tweet the text below *exactly as it appears.*',
        submitLabel: 'OK tweeted! Check for it!',
      }
    case 'github':
      return {
        form: {label: 'Create gist now', url: 'https://gist.github.com/'},
        instructions: 'Login to GitHub and paste the text below into a *public* gist called *zarnith.md.*',
      }
    case 'reddit':
      return {
        form: {label: 'Reddit form', url: proof},
        instructions: 'Click the button below and post the form in the subreddit *ZarnithProofs*.',
        isPrefilled: true,
        note: "Make sure you're signed in to Reddit, and don't edit the text or title before submitting.",
      }
    case 'facebook':
      return {form: {label: 'Make a Facebook post', url: proof}, isPrefilled: true}
    case 'hackernews':
      return {
        form: {
          label: 'Go to Hacker News',
          url: `https://news.ycombinator.com/user?id=${encodeURIComponent(username)}`,
        },
        instructions: 'Please add the below text *exactly as it appears* to your profile.',
      }
    case 'dns':
      return {
        instructions:
          'Enter the following as a TXT entry in your DNS zone, exactly as it appears. If you need a "name" for your entry, give it "@".',
      }
    case 'http':
    case 'https':
    case 'web':
      return {
        instructions: "Please serve the text below *exactly as it appears* at one of these URL's.",
        note: 'Note: If someone already verified this domain, just append to the existing zarnith.txt file.',
        places: [`${username}/zarnith.txt`, `${username}/.well-known/zarnith.txt`].map(label => ({
          label,
          url: `${platform === 'http' ? 'http' : 'https'}://${label}`,
        })),
      }
    default:
      return undefined
  }
}
