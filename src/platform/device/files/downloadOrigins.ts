import { fastStore } from '@/platform/storage/fastStore'

const KEY = 'downloads'

const read = () => JSON.parse(fastStore.getText(KEY) ?? '{}') as Record<string, string>

/**
 * The address that each saved file came from, by the file's name. Many such addresses open a report for anybody who has
 * them.
 */
export const downloadOrigins = {
  of: (name: string) => read()[name],
  remember: (name: string, location?: string) =>
    fastStore.setText(KEY, JSON.stringify({ ...read(), [name]: location })),
  forget: () => fastStore.remove(KEY),
}
