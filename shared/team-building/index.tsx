import {useEffect, useState} from 'react'
import {Banner, BannerParagraph, Box, Modal, ProgressIndicator} from '@/common-adapters'
import {
  createAddUsersToTeamSoFar,
  createCancelTeamBuilding,
  createFinishedTeamBuilding,
  createFinishTeamBuilding,
  createRemoveUsersFromTeamSoFar,
} from '@/constants/actions/team-building'
import {waitingKeyCreating} from '@/constants/chat'
import type {TeamBuildingParams} from '@/constants/routes/team-building'
import {findPick, isContactServiceId, type ServiceId, type TeamBuildingUser} from '@/constants/team-building'
import {noTeamID} from '@/constants/teams/ids'
import {niceError} from '@/engine/errors'
import {globalStyles, styleSheetCreate} from '@/styles'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {useCall} from '@/util/use-call'
import {EmailSearch} from './by-address/email-search'
import {PhoneSearch} from './by-address/phone-search'
import {useAddress} from './by-address/use-address'
import {ByName} from './by-name'
import {ContactsBanner} from './contacts/banner'
import {finishLabel, modalHeaderProps} from './header'
import {FilteredServiceTabBar} from './service-tab-bar'
import {TeamBox} from './team-box'
import {useSearch} from './use-search'

const Failure = ({onRetry, text}: {onRetry: () => void; text: string}) => (
  <Banner color="red">
    <BannerParagraph bannerColor="red" content={[`${text} `, {onClick: onRetry, text: 'Retry'}]} />
  </Banner>
)

/** The one search for people. The feature that opens it acts on the picks. */
export const TeamBuilding = ({route: {params}}: {route: {params: TeamBuildingParams}}) => {
  const {filterServices, namespace, teamID = noTeamID} = params
  const dispatch = useDispatch()
  const styles = useStyles()
  const [text, setText] = useState('')
  const [service, setService] = useState<ServiceId>('zarnith')
  const teamSoFar = useSelector(state => state[namespace].teamBuilding.teamSoFar)
  const error = useSelector(state => state[namespace].teamBuilding.error)
  const isCreating = useAnyWaiting(waitingKeyCreating)
  const forTeam = useCall(() => createFinishTeamBuilding({namespace, teamID}))
  const {fetchUserRecs, redo, search} = useSearch(namespace)
  useEffect(fetchUserRecs, [fetchUserRecs])

  const changeText = (next: string) => {
    setText(next)
    search(next, service)
  }
  const changeService = (next: ServiceId) => {
    setService(next)
    address.clear()
    if (!isContactServiceId(next)) search(text, next)
  }
  const add = (user: TeamBuildingUser) => dispatch(createAddUsersToTeamSoFar({namespace, users: [user]}))
  const remove = (user: TeamBuildingUser) => {
    const pick = findPick(teamSoFar, user)
    if (pick) dispatch(createRemoveUsersFromTeamSoFar({namespace, users: [pick.id]}))
  }
  const cancel = () => dispatch(createCancelTeamBuilding({namespace}))
  const onFinish = (user?: TeamBuildingUser) => {
    if (user) add(user)
    if (namespace === 'teams') forTeam.submit()
    else
      dispatch(createFinishedTeamBuilding({namespace, users: user ? [...teamSoFar, user] : [...teamSoFar]}))
  }
  const address = useAddress({namespace, onFinish, search, service})
  const {finish} = address

  const hasTeamSoFar = teamSoFar.size > 0
  const form = {address, continueLabel: hasTeamSoFar ? 'Add' : 'Continue', namespace, onAdd: add}
  return (
    <Modal
      noScrollView
      header={modalHeaderProps(params, {hasTeamSoFar, onClose: cancel, onFinishTeamBuilding: finish})}
    >
      {hasTeamSoFar && (
        <>
          <TeamBox goButtonLabel={finishLabel(params)} teamSoFar={[...teamSoFar]} onRemove={remove} />
          {forTeam.error && <Failure text={niceError(forTeam.error)} onRetry={forTeam.submit} />}
        </>
      )}
      {!!error && <Failure text={error} onRetry={redo} />}
      <FilteredServiceTabBar
        filterServices={filterServices}
        selectedService={service}
        onChangeService={changeService}
      />
      {(filterServices?.includes('phone') ?? true) && (
        <ContactsBanner mayOffer={!text && !hasTeamSoFar} selectedService={service} onRedoSearch={redo} />
      )}
      {service === 'email' && <EmailSearch {...form} />}
      {service === 'phone' && <PhoneSearch {...form} />}
      {!isContactServiceId(service) && (
        <ByName
          params={params}
          service={service}
          text={text}
          onAdd={add}
          onChangeText={changeText}
          onFinishTeamBuilding={finish}
          onRemove={remove}
          onSearchFor={limit => search(text, service, limit)}
        />
      )}
      {(isCreating || forTeam.waiting) && (
        <Box style={styles.veil}>
          <ProgressIndicator white />
        </Box>
      )}
    </Modal>
  )
}

const useStyles = styleSheetCreate(colors => ({
  veil: {...globalStyles.fillAbsolute, ...globalStyles.flexBoxCenter, backgroundColor: colors.black_20},
}))
