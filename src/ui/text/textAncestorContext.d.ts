/** Whether a text stands within another one. The browser's own texts use this context, too. */
declare module 'react-native-web/dist/exports/Text/TextAncestorContext' {
  import type { Context } from 'react'
  const TextAncestorContext: Context<boolean>
  export default TextAncestorContext
}
