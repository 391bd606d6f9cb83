import type { Locator, Page } from '@playwright/test'

export type Point = { x: number; y: number }

export async function middleOf(element: Locator): Promise<Point> {
  const { x, y, width, height } = (await element.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}

/** Taps, and waits for the click. The browser sends it a little after the finger has gone. */
export async function tap(page: Page, { x, y }: Point) {
  const coming = await page.evaluateHandle(() => ({
    click: new Promise<void>(came => addEventListener('click', () => came(), { capture: true, once: true })),
  }))
  await page.touchscreen.tap(x, y)
  await coming.evaluate(({ click }) => click)
}
