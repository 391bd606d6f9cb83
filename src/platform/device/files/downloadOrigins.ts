import { fastStore } from '@/platform/storage/fastStore'

const KEY = 'downloads'

const read = () => JSON.parse(fastStore.getText(KEY) ?? '{}') as Record<string, string>

/** Which address each saved file came from, by its name. Many such addresses open a report for whoever has them. */
export const downloadOrigins = {
  of: (name: string) => read()[name],
  remember: (name: string, location?: string) =>
    fastStore.setText(KEY, JSON.stringify({ ...read(), [name]: location })),
  forget: () => fastStore.remove(KEY),
}
