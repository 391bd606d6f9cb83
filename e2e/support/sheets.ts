import { expect, type Locator } from '@playwright/test'

const UPPER_BAR = 47
const LOWER_BAR = 48

/** Waits until a sheet or dialog has stopped moving and takes touches. */
export async function atRest(dialog: Locator) {
  const firstText = dialog.getByText(/\S/).first()
  await expect(async () => {
    await expect(firstText).toBeInViewport({ ratio: 0.9, timeout: 1_000 })
    await firstText.hover({ trial: true, timeout: 1_000 })
  }).toPass({ timeout: 15_000 })
}

/** Expects that no text of a dialog lies under one of the played phone's bars. */
export async function expectBetweenSystemBars(dialog: Locator) {
  const lowest = dialog.page().viewportSize()!.height - LOWER_BAR
  const covered = () =>
    dialog.getByText(/\S/).evaluateAll(
      (texts, { highest, lowest }) =>
        texts.flatMap(text => {
          const { top, bottom } = (text.closest('[role=button]') ?? text).getBoundingClientRect()
          return top < highest || bottom > lowest + 1 ? text.textContent : []
        }),
      { highest: UPPER_BAR, lowest },
    )
  await expect.poll(covered, 'texts under a bar of the system').toEqual([])
}
