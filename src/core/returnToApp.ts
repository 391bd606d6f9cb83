import { appState } from '@/platform/device/appState'

/**
 * Calls back whenever the customer comes back to the app from another one, and tells how long she was away. Gives back
 * the function that ends this.
 */
export function onReturnToApp(onReturn: (awayMs: number) => void): () => void {
  let leftAt = appState.current() === 'background' ? Date.now() : undefined
  return appState.onChange(state => {
    if (state === 'background') leftAt ??= Date.now()
    if (state !== 'active' || leftAt === undefined) return
    const awayMs = Date.now() - leftAt
    leftAt = undefined
    onReturn(awayMs)
  })
}
