import {useState} from 'react'
import {Avatar, ConnectedUsernames, Icon, Text} from '@/common-adapters'
import type {AddingMemberEntry} from '@/constants/teams/wizards'
import {assertionToDisplay} from '@/util/assertions'
import {Row} from '../common/row'
import {makeSection, makeSingleRow} from '../common/sections'

const shownAtFirst = 4

/** Those who are to join, of whom there may be thousands. */
export const useAddingMembers = (
  members: ReadonlyArray<AddingMemberEntry>,
  onRemove: (assertion: string) => void
) => {
  const [expanded, setExpanded] = useState(false)
  const section = (key: string, data: typeof members) =>
    makeSection({
      data,
      key,
      keyOf: ({assertion}) => assertion,
      renderItem: ({item: {assertion, resolvedFrom}}) => (
        <Row
          after={
            <Icon
              hint={`Remove ${assertionToDisplay(assertion)}`}
              padding="xtiny"
              type="iconfont-remove"
              onClick={() => onRemove(assertion)}
            />
          }
          before={<Avatar size={32} username={assertion.includes('@') ? '' : assertion} />}
        >
          <ConnectedUsernames colorFollowing lineClamp={1} type="BodyBold" usernames={assertion} />
          {!!resolvedFrom && (
            <Text lineClamp={1} type="BodySmall">{`(${assertionToDisplay(resolvedFrom)})`}</Text>
          )}
        </Row>
      ),
    })
  const others = members.slice(shownAtFirst)
  return [
    section('first', members.slice(0, shownAtFirst)),
    others.length > 0 &&
      makeSingleRow(
        'toggle',
        <Row onClick={() => setExpanded(!expanded)}>
          <Text center type="BodySemibold">
            {expanded ? 'Show less' : `+${others.length} more`}
          </Text>
        </Row>
      ),
    expanded && section('others', others),
  ]
}

const mostNamed = 20

export const AlreadyInTeam = ({assertions}: {assertions: ReadonlyArray<string>}) => {
  const allAre = (service: string) => assertions.every(assertion => assertion.includes(service))
  const kind = allAre('@email') ? 'emails' : allAre('@phone') ? 'phone numbers' : 'people'
  const names = assertions.slice(0, mostNamed).map(assertionToDisplay).join(', ')
  const rest = assertions.length > mostNamed ? `... (and ${assertions.length - mostNamed} more)` : ''
  return (
    <Text
      selectable
      type="BodySmallSuccess"
    >{`Some ${kind} were already invited to the team and are not shown here: ${names}${rest}`}</Text>
  )
}
