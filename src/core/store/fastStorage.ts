import { fastStore } from '@/platform/storage/fastStore'

/** The fast store for callers that await a store. Its promises are settled at once. */
export const fastStorage = {
  async setItem(key: string, value: string): Promise<true> {
    fastStore.setText(key, value)
    return true
  },
  async getItem(key: string): Promise<string | undefined> {
    return key && fastStore.getText(key)
  },
  async removeItem(key: string): Promise<void> {
    fastStore.remove(key)
  },
}
