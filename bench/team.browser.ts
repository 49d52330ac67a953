import {createService} from '../service/service'
import {teamNamed} from '../service/teams/state'
import {openAndScroll} from './open-and-scroll'
import {runMeasurement} from './run'

const measure = async () => {
  const service = createService({world: 'large'})
  const names = [...(teamNamed(service.world, 'allaboard')?.members.keys() ?? [])]
  await openAndScroll({
    approach: async page => {
      await page.getByRole('tab', {name: 'Teams'}).tap()
      return {
        closer: page.getByRole('button', {exact: true, name: 'Back'}),
        opener: page.getByText('allaboard', {exact: true}).first(),
        row: page.getByText(names[1] ?? '', {exact: true}),
      }
    },
    bare: {height: 56, rows: names.map(name => [name])},
    name: `a team of ${names.length}`,
    service,
  })
}

runMeasurement(measure)
