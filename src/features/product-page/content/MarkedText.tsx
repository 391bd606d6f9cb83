import type { TextStyle } from 'react-native'
import { ContentColors } from '@/features/product-page/content/colors'
import type { RichText } from '@/features/product-page/content/contentDocument'
import { openContentLink } from '@/features/product-page/content/openContentLink'
import { textRuns } from '@/features/product-page/content/textRuns'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

export type TextLook = {
  /** Size and placing of the whole text. */
  style: TextStyle
  color?: string
  boldFace: string
  linkFace?: string
  linkColor?: string
  /** Links are coloured, but can't be pressed. */
  hasDeadLinks?: boolean
}

type MarkedTextProps = { richText?: RichText; look: TextLook; isHeading?: boolean }

/** A text with its bold parts and links, which wraps as a whole. */
export function MarkedText({ richText = {}, look, isHeading }: MarkedTextProps) {
  const { color = Colors.grey100, linkColor = ContentColors.link, linkFace = Fonts.manropeMedium } = look
  const runs = textRuns(richText)
  if (runs.length === 0) return null
  const bold = { color, fontFamily: look.boldFace }
  const link = { color: linkColor, fontFamily: linkFace }
  return (
    <Text
      accessibilityRole={isHeading ? 'header' : undefined}
      style={{ ...look.style, color, fontFamily: Fonts.manropeMedium }}
    >
      {runs.map((run, index) => {
        if (run.kind === 'plain') return run.text
        if (run.kind !== 'link' || look.hasDeadLinks)
          return (
            <Text key={index} style={run.kind === 'link' ? link : bold}>
              {run.text}
            </Text>
          )
        return (
          <Text
            key={index}
            style={{ ...link, textDecorationLine: 'underline' }}
            onPress={() => openContentLink(run.address)}
          >
            {run.text}
          </Text>
        )
      })}
    </Text>
  )
}
