/*
 * Checks which page the title of a preview opens. A text with links and one generic preview is
 * drawn, the title is pressed, and the address handed to Linking is compared.
 */
import {fireEvent, screen} from '@testing-library/react-native'
import {Linking} from 'react-native'
import {makeMessageText} from '@/constants/chat'
import {UITextDecorationTyp, UnfurlType} from '@/constants/protocol/chat1'
import {HiddenString} from '@/util/hidden-string'
import {mark} from '../../../../../service/chat/decorate'
import {OrdinalContext} from '../contexts'
import {drawWith} from '../testing'
import {UnfurlListContainer} from './list'

// The links in the text, the address the preview is filed under, and the address that should open.
// When that address isn't in the text, the text's own link opens. Otherwise the matching one does,
// as it is written there: coast.org/ferries matches despite the https and the last slash, and
// opens with http. The third row shows that an address in backticks counts as well.
test.each([
  [['https://bank.example'], 'https://evil.example', 'https://bank.example'],
  [['https://bank.example', 'coast.org/ferries'], 'https://coast.org/ferries/', 'http://coast.org/ferries'],
  [['https://bank.example', '`https://coast.org`'], 'https://coast.org', 'https://coast.org'],
])('the preview in a text with %j opens no page but what stands there', (links, url, opened) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  // Links are marked the way the service decorates them, while those in backticks stay plain, as
  // code does.
  const text = links
    .map(link => (link.startsWith('`') ? link : mark(UITextDecorationTyp.link, {punycode: '', url: link})))
    .join(' ')
  const generic = {siteName: 'A bank', title: 'Sign in', url: 'https://evil.example'}
  const unfurl = {generic, unfurlType: UnfurlType.generic}
  const message = makeMessageText({
    decoratedText: new HiddenString(text),
    unfurls: new Map([[url, {isCollapsed: false, unfurl, unfurlMessageID: 2, url}]]),
  })
  drawWith(
    message,
    <OrdinalContext value={1}>
      <UnfurlListContainer />
    </OrdinalContext>
  )
  fireEvent.press(screen.getByText('Sign in'))
  expect(openURL.mock.lastCall).toEqual([opened])
})
