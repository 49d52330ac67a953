import {Avatar, Icon, Text} from '@/common-adapters'
import type {ScreenProps} from '@/constants/routes/route-table'
import {noTeamID} from '@/constants/teams/ids'
import {useColors} from '@/styles'
import {useNavigate} from '@/util/use-navigate'
import {Row} from '../common/row'
import {Step} from '../common/step'

type Params = ScreenProps<'contactRestricted'>['route']['params']

const explain = ({source, usernames}: Params) => {
  const [first] = usernames
  const reason = (whose: string, doing: string) =>
    `${whose} contact restrictions prevent you from ${doing}. Contact them outside Zarnith to proceed.`
  const one = (headline: string, doing: string) => ({
    headline,
    listed: [],
    text: reason(`@${first}'s`, doing),
  })
  const several = (headline: string) => ({headline, listed: usernames, text: reason('Their', 'adding them')})
  switch (source) {
    case 'walletsRequest':
      return one(`You cannot request a payment from @${first}.`, 'requesting a payment')
    case 'newFolder':
      return one(`You cannot open a private folder with @${first}.`, 'opening a private folder with them')
    case 'teamAddAllFailed':
      return usernames.length === 1
        ? one(`You cannot add @${first} to a team.`, 'adding them')
        : several('The following people could not be added to the team.')
    case 'teamAddSomeFailed':
      return several('Some of the users could not be added to the team.')
    default:
      return {headline: '', listed: [], text: ''}
  }
}

export const ContactRestricted = ({route}: ScreenProps<'contactRestricted'>) => {
  const colors = useColors()
  const {close} = useNavigate()
  const {headline, listed, text} = explain(route.params)
  return (
    <Step button={{label: 'Okay', onClick: close}} teamID={noTeamID}>
      <Icon color={colors.black_20} fontSize={48} style={{alignSelf: 'center'}} type="iconfont-warning" />
      <Text center type="Header">
        {headline}
      </Text>
      {listed.map(username => (
        <Row key={username} before={<Avatar size={48} username={username} />}>
          <Text type="BodySemibold">{username}</Text>
        </Row>
      ))}
      <Text center type="BodyBig">
        {text}
      </Text>
    </Step>
  )
}
