import {Box2, Icon, Text} from '@/common-adapters'
import {
  type FollowingState,
  type ServiceId,
  serviceMapToArray,
  type TeamBuildingUser,
} from '@/constants/team-building'
import {type ColorName, useColors} from '@/styles'
import {formatAnyPhoneNumbers} from '@/util/phone-numbers'
import {serviceLooks} from '../service-looks'

const followColors: Record<FollowingState, ColorName> = {
  Following: 'greenDark',
  NoState: 'black',
  NotFollowing: 'blueDarkOrBlueLight',
  You: 'black',
}

interface NamesProps {
  followingState: FollowingState
  isMember: boolean
  /** Takes the place of the second line. */
  offer?: string
  resultForService: ServiceId
  user: TeamBuildingUser
}

/** Two lines: who somebody is on the service that was searched, and who else they are. */
export const Names = ({followingState, isMember, offer, resultForService, user}: NamesProps) => {
  const followColor = {color: useColors()[followColors[followingState]]}
  const prettyName = formatAnyPhoneNumbers(user.prettyName)
  const label = formatAnyPhoneNumbers(user.label ?? '')
  const ownName = user.serviceMap.zarnith
  const serviceName = user.serviceMap[resultForService]
  if (!serviceName)
    return (
      <>
        <Text lineClamp={1} type="BodySemibold">
          {prettyName}
        </Text>
        {label !== prettyName && <Small text={label} />}
      </>
    )

  const isOwnResult = resultForService === 'zarnith'
  const linkedName = isOwnResult ? '' : ownName
  const elsewhere = ownName && !isMember ? serviceMapToArray(user.serviceMap) : []
  const fullName = prettyName === serviceName || prettyName === ownName ? '' : prettyName
  const about = isMember ? ['Already in team', fullName].filter(Boolean).join(' • ') : fullName || label
  return (
    <>
      <Text lineClamp={1} style={isOwnResult && followColor} type={isOwnResult ? 'BodyBold' : 'BodySemibold'}>
        {serviceName}
      </Text>
      {offer ? (
        <Small text={offer} />
      ) : (
        <Box2 direction="horizontal" gap="xtiny">
          {!!(linkedName || about) && (
            <Text lineClamp={1} type="BodySmall">
              {!!linkedName && (
                <>
                  <Text style={followColor} type="BodyBold">
                    {linkedName}
                  </Text>
                  {' • '}
                </>
              )}
              {about && elsewhere.length > 0 ? `${about} •` : about}
            </Text>
          )}
          {elsewhere.map(service => (
            <Icon key={service} fontSize={14} type={serviceLooks[service].icon} />
          ))}
        </Box2>
      )}
    </>
  )
}

const Small = ({text}: {text: string}) =>
  !!text && (
    <Text lineClamp={1} type="BodySmall">
      {text}
    </Text>
  )
