import type { RichTextEditorProps } from './richTextEditor.types'

const face = (name: string) => `
@font-face {
  font-family: '${name}';
  src: local('${name}'), url('../fonts/${name}.ttf'), url('../${name}.ttf');
}`

/** For the page on a phone, which has the app's fonts beside it. Android has them in a folder of their own. */
export const PAGE_CSS = `
${['Manrope-Medium', 'Manrope-Bold'].map(face).join('')}
html, body { height: 100%; margin: 0; overflow: hidden; -webkit-text-size-adjust: 100%; }`

export function editorCss({ text, placeholder, link }: RichTextEditorProps['colors'], textSize: number) {
  // An Android phone draws every page in the user's text size by itself.
  const times = process.env.EXPO_DOM_HOST_OS === 'android' ? 1 : textSize
  return `
/* In a layer of its own, or each letter would have the photos below painted again. */
.rich-text {
  position: absolute;
  inset: 0;
  cursor: text;
  will-change: transform;
  -webkit-tap-highlight-color: transparent;
}
.rich-text .tiptap {
  outline: none;
  color: ${text};
  caret-color: ${link};
  font: ${16 * times}px/${26 * times}px Manrope-Medium, sans-serif;
  overflow-wrap: anywhere;
}
.rich-text .tiptap::before {
  content: attr(data-placeholder);
  float: left;
  height: 0;
  color: ${placeholder};
  pointer-events: none;
}
.rich-text :is(p, ul, ol, blockquote, pre, h1, h2, h3, h4, h5, h6) { margin: 0 0 6px; }
.rich-text :is(h1, h2, h3, h4, h5, h6) { font: 1.125em/1.5 Manrope-Bold, sans-serif; }
.rich-text ul, .rich-text ol { padding-left: 1.4em; }
.rich-text li > p { margin: 0; }
.rich-text li > ul { margin: 0; }
.rich-text strong { font-family: Manrope-Bold, sans-serif; font-synthesis-weight: none; }
.rich-text a { color: ${link}; text-decoration: underline; }`
}
