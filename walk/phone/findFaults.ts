import { StyleSheet } from 'react-native'
import type { ReactTestRendererNode } from 'react-test-renderer'

const HOLDERS_OF_TEXT = ['Text', 'RCTText', 'TextInput']

/** Finds elements that the test renderer draws without complaint, but a phone can't. */
export function findFaults(
  node: ReactTestRendererNode | ReactTestRendererNode[] | null,
  parent = 'the root',
): string[] {
  if (node === null) return []
  if (Array.isArray(node)) return node.flatMap(each => findFaults(each, parent))
  if (typeof node === 'string')
    return HOLDERS_OF_TEXT.includes(parent) ? [] : [`Text outside <Text>: "${node}" in ${parent}`]
  const { type, props, children } = node
  const faults = findFaults(children, type)
  if (/^[a-z]/.test(type)) faults.push(`A browser's element: <${type}>`)
  if (type === 'Image' && /\.svg\b/i.test(JSON.stringify([props.source, props.src])))
    faults.push(`An SVG in React Native's Image: ${JSON.stringify(props.source ?? props.src)}`)
  // If a view draws nothing itself, phones leave it out. Its texts for screen readers then get lost.
  if (type === 'View' && props.role === 'dialog' && props.collapsable !== false)
    faults.push(`A dialog that may be flattened away: ${props['aria-label'] ?? props.accessibilityLabel}`)
  return [...faults, ...findStyleFaults(props.style)]
}

const LENGTH =
  /^(width|height|top|left|right|bottom|inset|gap|flexBasis|fontSize|(min|max|margin|padding).*)$/
const sound = new WeakSet()

/** Finds values that only a browser understands. */
function findStyleFaults(style: unknown): string[] {
  if (typeof style !== 'object' || style === null || sound.has(style)) return []
  const faults = Object.entries(StyleSheet.flatten(style) ?? {}).filter(
    ([name, value]) =>
      typeof value === 'string' &&
      ((LENGTH.test(name) && !/^(auto|-?[\d.]+%)$/.test(value)) ||
        (name === 'position' && /fixed|sticky/.test(value)) ||
        (name === 'display' && !/^(flex|none|contents)$/.test(value))),
  )
  if (faults.length === 0) sound.add(style)
  return faults.map(([name, value]) => `A browser's style: ${name} "${value}"`)
}
