import { render, screen } from '@testing-library/react-native'
import { Profiler, useEffect, useState } from 'react'
import { Text } from 'react-native'
import { Screen } from 'react-native-screens'

const TABS = ['Home', 'Tests', 'Checkups', 'Records']

const moment = () => new Promise(resolve => setTimeout(resolve, 1))

/** Counts drawings and no time, since a busy machine may stand still for a while in the middle of its work. */
async function comesToRest(countDrawings: () => number) {
  let quietMoments = 0
  for (let moments = 0; moments < 2_000 && quietMoments < 400; moments++) {
    const before = countDrawings()
    await moment()
    quietMoments = countDrawings() === before ? quietMoments + 1 : 0
  }
  return quietMoments === 400
}

// React has to go at its own pace: within act() an endless drawing would never give way to the test.
beforeEach(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }))

test('after quick changes of tab the hidden ones are frozen, and nothing is drawn any more', async () => {
  let open: (name: string) => void
  function Tabs() {
    const [front, setFront] = useState('Home')
    useEffect(() => void (open = setFront), [])
    return TABS.map(name => (
      <Screen key={name} freezeOnBlur shouldFreeze={name !== front}>
        <Text>{name}</Text>
      </Screen>
    ))
  }
  const onRender = jest.fn()
  render(
    <Profiler id="tabs" onRender={onRender}>
      <Tabs />
    </Profiler>,
  )
  for (const name of TABS) {
    open!(name)
    for (let moments = 0; moments < 5; moments++) await moment()
  }

  expect(await comesToRest(() => onRender.mock.calls.length)).toBe(true)
  expect(JSON.stringify(screen.toJSON()).match(/Home|Tests|Checkups|Records/g)).toEqual(['Records'])
})
