/*
 * Serves copies of the built app with a config.js of the test's choice, to show that the settings
 * are read at the start and that faulty ones are named on the screen. A test calls serveCopy with
 * the text of the file and opens the address it returns. The build must already be in dist/web.
 */
import { cp, writeFile } from 'node:fs/promises'
import path from 'node:path'
import { serveApp } from '../../services/server/serveApp'
import { expect, test as base } from '../support/app'

type ServeCopy = (config: string) => Promise<string>

/** Serves a copy of the build with another config.js, and returns its address. */
const test = base.extend<{ serveCopy: ServeCopy }>({
  // Each test has a copy in its own output folder, so tests that run side by side don't overwrite
  // each other's config.js. What follows use() runs after the test.
  serveCopy: async ({}, use, testInfo) => {
    const folder = testInfo.outputPath('web')
    await cp('dist/web', folder, { recursive: true })
    const site = await serveApp({ folder })
    await use(async config => {
      await writeFile(path.join(folder, 'config.js'), config)
      return site.url
    })
    await site.close()
  },
})

/**
 * The indent puts each setting on a line of its own, on which the line number expected below
 * depends.
 */
const asConfig = (settings: object) => `window.patientSettings = ${JSON.stringify(settings, null, 2)}`

test('a copy of the build runs against the hosts that its config.js names', async ({
  serveCopy,
  company,
  page,
}) => {
  company.remoteConfig.set('APP_UPDATE_CONFIG', {
    enableForceUpdate: true,
    enableForVersionsLessThan: '9.0.0',
    updateScreenDetails: { title: 'This host asks for version nine' },
  })
  await page.goto(await serveCopy(asConfig(company.settings)))
  await expect(page.getByText('This host asks for version nine')).toBeVisible()
})

test.describe('an app that can’t start says why', () => {
  const cases = [
    {
      name: 'a missing value',
      config: ({ API_HOST: _, ...others }: Record<string, string>) => asConfig(others),
      sentence: 'The app’s settings lack API_HOST.',
    },
    {
      name: 'a file that doesn’t parse',
      config: (settings: Record<string, string>) =>
        asConfig(settings).replace(',\n  "APP_VERSION"', '\n  "APP_VERSION"'),
      sentence: 'config.js can’t be read: see line 4.',
    },
  ]
  for (const { name, config, sentence } of cases)
    test(name, async ({ serveCopy, company, page }) => {
      await page.goto(await serveCopy(config(company.settings)))
      await expect(page.getByText(sentence, { exact: true })).toBeVisible()
    })
})
