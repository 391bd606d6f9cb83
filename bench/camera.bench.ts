import { openCamera, takePhoto, watchStreams } from '../e2e/support/camera'
import { bench } from './support/bench'
import { interpreted } from './support/interpreted'

bench.use(interpreted)

bench('trips to the camera', async ({ app, page, meter, note }) => {
  const openStreams = await watchStreams(page)
  await app.open({ as: 'returning' })
  async function trip() {
    await openCamera(page)
    await takePhoto(page)
    await page.goBack()
    await app.tab('Home').waitFor()
  }

  await trip()
  const afterOne = await meter.memoryMb()
  for (let trips = 1; trips < 10; trips++) await trip()
  note('memory after one trip (MB)', afterOne)
  note('memory after ten (times as much)', (await meter.memoryMb()) / afterOne, { atMost: 1.1 })
  note('streams still open', await openStreams(), { atMost: 0 })
})
