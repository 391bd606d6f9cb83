import { requireOptionalNativeModule } from 'expo'
import { TurboModuleRegistry } from 'react-native'

const hasNativePart = (name: string) =>
  Boolean(TurboModuleRegistry.get(name) ?? requireOptionalNativeModule(name))

/**
 * A library that this build may lack, since its native part stays out when the settings have no key for it.
 * Gives back a function that hands the library to its argument; it answers undefined without the library, or when
 * the library throws.
 */
export function optionalLibrary<Library>(nativePart: string, load: () => Library) {
  let library: Library | undefined
  return <Answer>(ask: (library: Library) => Answer): Answer | undefined => {
    try {
      // Loading it without its native part would end the app: the script loader reports what a module throws as fatal.
      if (!library && !hasNativePart(nativePart)) return undefined
      library ??= load()
      return ask(library)
    } catch {
      return undefined
    }
  }
}
