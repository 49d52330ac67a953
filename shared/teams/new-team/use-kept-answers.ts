import {useEffect} from 'react'
import {createKeepTeamWizardAnswers} from '@/constants/actions/teams'
import {useDispatch, useEvent, useSelector} from '@/util/container'

type Answers = Parameters<typeof createKeepTeamWizardAnswers>[0]['answers']

/** Keeps what a step of the new team's wizard holds for the user who goes back, and then comes again. */
export const useKeptAnswers = (answers?: Answers) => {
  const dispatch = useDispatch()
  const run = useSelector(({teams}) => teams.newTeamWizard.run)
  const keep = useEvent(() => {
    if (answers) dispatch(createKeepTeamWizardAnswers({answers, run}))
  })
  useEffect(() => () => keep(), [keep])
}
