export { Text as KitText } from '@/ui/text/Text'
