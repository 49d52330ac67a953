import {render, screen} from '@testing-library/react-native'
import {ActivityIndicator} from 'react-native'
import {Provider} from 'react-redux'
import {type InboxSearchInfo, makeInboxSearchInfo} from '@/constants/chat/search'
import {stateWith, storeOf} from '@/constants/chat/testing'
import {InboxSearch} from '.'

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}))

const done = {
  botsStatus: 'success',
  nameStatus: 'success',
  openTeamsStatus: 'success',
  textStatus: 'success',
} as const

test.each<[Partial<InboxSearchInfo>, number, string[]]>([
  [{...done, botsStatus: 'inprogress'}, 1, []],
  [done, 0, ['No results were found']],
])('a search that has found nothing and is at %j', (status, spinners, texts) => {
  const inboxSearch = {...makeInboxSearchInfo(), ...status}
  render(
    <Provider store={storeOf(stateWith({chat2: {inboxSearch}}))}>
      <InboxSearch header={null} />
    </Provider>
  )
  expect(screen.UNSAFE_queryAllByType(ActivityIndicator)).toHaveLength(spinners)
  expect(screen.queryAllByText(/./).map(({children}) => children.join(''))).toEqual(texts)
})
