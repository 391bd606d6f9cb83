import { requireOptionalNativeModule } from 'expo'
import { TurboModuleRegistry } from 'react-native'

const hasNativePart = (name: string) =>
  Boolean(TurboModuleRegistry.get(name) ?? requireOptionalNativeModule(name))

/**
 * A library that this build may lack: its native part stays out if the settings have no key for it. Returns a function
 * that calls its argument with the library. It returns undefined if there is no library, or if the library throws.
 */
export function optionalLibrary<Library>(nativePart: string, load: () => Library) {
  let library: Library | undefined
  return <Answer>(ask: (library: Library) => Answer): Answer | undefined => {
    try {
      // If the module were loaded without its native part, the app would end: the script loader reports the error as
      // fatal.
      if (!library && !hasNativePart(nativePart)) return undefined
      library ??= load()
      return ask(library)
    } catch {
      return undefined
    }
  }
}
