/** The same as `Text`, which new code takes. */
export { Text as KitText } from '@/ui/text/Text'
