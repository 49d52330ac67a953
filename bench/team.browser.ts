import {createService} from '../service/service'
import {teamNamed} from '../service/teams/state'
import {openClient} from './chromium'
import {openAndScroll} from './open-and-scroll'
import {runMeasurement} from './run'

const measure = async () => {
  const service = createService({world: 'large'})
  const names = [...(teamNamed(service.world, 'allaboard')?.members.keys() ?? [])]
  const page = await openClient(service)
  await page.getByRole('tab', {name: 'Teams'}).tap()
  await openAndScroll({
    bare: {height: 56, rows: names.map(name => [name])},
    close: () => page.getByRole('button', {exact: true, name: 'Back'}).tap(),
    name: `a team of ${names.length}`,
    opener: page.getByText('allaboard', {exact: true}).first(),
    row: page.getByText(names[1] ?? '', {exact: true}),
  })
}

runMeasurement(measure)
