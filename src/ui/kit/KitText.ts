export { Text as KitText, type TextProps as KitTextProps } from '@/ui/text/Text'
