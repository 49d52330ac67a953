import {useEffect, useState} from 'react'
import {ErrorBanner, LoadFailed, Reloadable, SectionDivider, SectionList} from '@/common-adapters'
import {createClearBadges, createLoadGit} from '@/constants/actions/git'
import {getError, getIdToGit, loadingWaitingKey, splitAndSortRepos} from '@/constants/git'
import {gitGetAllGitMetadataRpcPromise} from '@/constants/protocol/zarnith1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useAnyErrors, useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {NewRepoRow} from './new-repo-row'
import {Row} from './row'

/** Rows that were open when the list was left are open the next time. */
let lastExpanded: ReadonlySet<string> = new Set()

const useExpanded = (initial: Iterable<string> = []) => {
  const [expanded, setExpanded] = useState(() => new Set([...lastExpanded, ...initial]))
  useEffect(() => {
    lastExpanded = expanded
  }, [expanded])
  const toggle = (id: string) =>
    setExpanded(before => {
      const next = new Set(before)
      if (!next.delete(id)) next.add(id)
      return next
    })
  return {expanded, toggle}
}

export const GitReloadable = ({route}: ScreenProps<'gitRoot'> | ScreenProps<'settingsTabs.gitTab'>) => {
  const dispatch = useDispatch()
  const {personals, teams} = splitAndSortRepos(useSelector(getIdToGit))
  const {expanded, toggle} = useExpanded(route.params?.expandedSet)
  const error = useSelector(getError)
  const loading = useAnyWaiting(loadingWaitingKey)
  const failure = useAnyErrors(loadingWaitingKey)
  const load = () => dispatch(createLoadGit())
  useEffect(() => () => void dispatch(createClearBadges()), [dispatch])
  return (
    <Reloadable
      reloadOnMount
      errorFilter={() => personals.length + teams.length === 0}
      waitingKeys={loadingWaitingKey}
      onReload={load}
    >
      <ErrorBanner error={error} />
      <NewRepoRow />
      {failure?.method === gitGetAllGitMetadataRpcPromise.method && (
        <LoadFailed error={failure} what="your repositories" onRetry={load} />
      )}
      <SectionList
        keyExtractor={({id}) => id}
        renderItem={({item}) => <Row expanded={expanded.has(item.id)} repo={item} onToggle={toggle} />}
        renderSectionHeader={({section}) => <SectionDivider label={section.key} showSpinner={loading} />}
        sections={[
          {data: personals, key: 'Personal'},
          {data: teams, key: 'Team'},
        ]}
      />
    </Reloadable>
  )
}
GitReloadable.navigationOptions = {title: 'Git'}
