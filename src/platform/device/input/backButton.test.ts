/** @jest-environment jsdom */
import { backButton } from './backButton.web'

const touchPage = () => document.body.click()

/** Goes back as the browser's own button does. */
async function pressBack() {
  const left = new Promise(resolve => window.addEventListener('popstate', resolve, { once: true }))
  history.back()
  await left
}

test('the newest listener that deals with a press ends it', async () => {
  const asked: string[] = []
  const listen = (name: string, dealsWithIt: boolean) =>
    backButton.onPress(() => {
      asked.push(name)
      return dealsWithIt
    })
  listen('screen', true)
  const closeSheet = listen('sheet', true)
  listen('field', false)

  touchPage()
  await pressBack()
  closeSheet()
  await pressBack()
  expect(asked).toEqual(['field', 'sheet', 'field', 'screen'])
})
