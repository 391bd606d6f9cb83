import { Component } from 'react'
import { Text, type TextProps } from '@/ui/text/Text'

/** The same as `Text`, which new code takes. */
export class AppText extends Component<TextProps> {
  render() {
    const { children, ...others } = this.props
    return (
      <Text {...others} customStyle={others.style}>
        {children}
      </Text>
    )
  }
}
