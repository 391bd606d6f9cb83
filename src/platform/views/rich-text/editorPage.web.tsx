import { EditorContent, useEditor, type Editor } from '@tiptap/react'
import StarterKit from '@tiptap/starter-kit'
import { IS_DOM, useDOMImperativeHandle, type DOMImperativeFactory } from 'expo/dom'
import { useEffect, useEffectEvent, useRef, useState, type Ref } from 'react'
import { editorCss, PAGE_CSS } from './editorCss.web'
import type { EditorPageProps } from './editorPage'
import type { RichTextCommand, RichTextState } from './richTextEditor.types'

/** The editor keeps every format that a stored note may have. Customers can add only those that have a button. */
const EXTENSIONS = [
  StarterKit.configure({
    dropcursor: false,
    gapcursor: false,
    link: {
      openOnClick: false,
      defaultProtocol: 'https',
      HTMLAttributes: { target: null, rel: null },
      isAllowedUri: address => /^(https?:\/\/|mailto:|tel:)/i.test(address),
      // Words that only look like an address stay words, also when they are pasted.
      autolink: false,
      shouldAutoLink: address => /^https?:\/\//i.test(address),
    },
  }),
]

/**
 * Pasted words would run together if they come from a table or stand beside a paragraph: "Sugar" and "120" would be
 * "Sugar120".
 */
const keepWordsApart = (html: string) =>
  html
    .replace(/<(\/?)t(able|head|body|foot|r)\b/gi, '<$1div')
    .replace(/<\/t[dh]>/gi, ' ')
    .replace(/(<\/\w+>)(\s+)(?=<)/g, '$2$1')

/**
 * Sets the focus at once. The editor's own command waits for a frame, and keys that are pressed meanwhile would go to
 * the button.
 */
function focused(editor: Editor) {
  editor.view.focus()
  return editor.chain()
}

const COMMANDS: Record<RichTextCommand, (editor: Editor) => void> = {
  bold: editor => focused(editor).toggleBold().run(),
  italic: editor => focused(editor).toggleItalic().run(),
  underline: editor => focused(editor).toggleUnderline().run(),
  bulletList: editor => focused(editor).toggleBulletList().run(),
  indent: editor => focused(editor).sinkListItem('listItem').run(),
  outdent: editor => focused(editor).liftListItem('listItem').run(),
}

export function EditorPage(props: EditorPageProps) {
  const [content, setContent] = useState<string>()
  const askForContent = useEffectEvent(async () => props.getContent())
  useEffect(() => void askForContent().then(setContent), [])
  return (
    <>
      {IS_DOM && <style>{PAGE_CSS}</style>}
      <style>{editorCss(props.colors, props.textSize)}</style>
      {content !== undefined && <OpenEditor {...props} content={content} />}
    </>
  )
}

function OpenEditor({ ref, content, onHeightChange, ...props }: EditorPageProps & { content: string }) {
  const frame = useRef<HTMLDivElement>(null)
  const lastState = useRef('')

  const editor = useEditor({
    extensions: EXTENSIONS,
    content,
    parseOptions: { preserveWhitespace: true },
    enableInputRules: ['bulletList'],
    enablePasteRules: ['link'],
    editorProps: {
      attributes: ({ doc }) => ({
        'aria-label': props.accessibilityLabel,
        'aria-multiline': 'true',
        'data-placeholder':
          doc.childCount === 1 && doc.firstChild?.content.size === 0 ? props.placeholder : '',
      }),
      transformPastedHTML: keepWordsApart,
      // The app's screen scrolls, not the editor. `onCaretMove` tells the screen where the caret is.
      handleScrollToSelection: () => true,
      handleDOMEvents: { click: (_view, event) => event.preventDefault() },
    },
    onUpdate: ({ editor }) => props.onChange(editor.getHTML()),
    onTransaction: ({ editor }) => {
      tellState(editor)
      if (editor.isFocused) tellCaret(editor)
    },
    onFocus: ({ editor }) => tellCaret(editor),
    onBlur: () => props.onCaretMove?.(),
  })

  function tellState(editor: Editor) {
    const state = stateOf(editor)
    const text = JSON.stringify(state)
    if (text === lastState.current) return
    lastState.current = text
    props.onStateChange?.(state)
  }

  function tellCaret({ view, state }: Editor) {
    const { top, bottom } = view.coordsAtPos(state.selection.head)
    const start = frame.current?.getBoundingClientRect().top ?? 0
    props.onCaretMove?.({ top: top - start, bottom: bottom - start })
  }

  useEffect(() => {
    const watcher = new ResizeObserver(() => {
      const height = Math.ceil(editor.view.dom.offsetHeight)
      // The height is 0 while another screen covers this one.
      if (height > 0) onHeightChange(height)
    })
    watcher.observe(editor.view.dom)
    return () => watcher.disconnect()
  }, [editor, onHeightChange])

  useDOMImperativeHandle(
    (ref ?? null) as Ref<DOMImperativeFactory>,
    () => ({
      run: command => COMMANDS[command as RichTextCommand](editor),
      link: address => setLink(editor, String(address)),
      focus: () => editor.view.focus(),
      blur: () => void editor.commands.blur(),
      // Comes after `blur`, which waits for a frame and ends a word that is still being composed.
      report: () => void requestAnimationFrame(() => props.onReport(editor.getHTML())),
    }),
    [editor],
  )

  return (
    <div
      ref={frame}
      className="rich-text"
      // The empty space below the text belongs to the editor, too.
      onClick={({ target }) => target === frame.current && editor.commands.focus('end')}
    >
      <EditorContent editor={editor} />
    </div>
  )
}

function stateOf(editor: Editor): RichTextState {
  const { href } = editor.getAttributes('link')
  return {
    formats: (['bold', 'italic', 'underline', 'bulletList'] as const).filter(name => editor.isActive(name)),
    canIndent: editor.can().sinkListItem('listItem'),
    canOutdent: editor.can().liftListItem('listItem'),
    link: typeof href === 'string' ? href : undefined,
  }
}

function setLink(editor: Editor, address: string) {
  const { selection } = editor.state
  const chain = focused(editor).extendMarkRange('link')
  if (!address) chain.unsetLink().run()
  else if (!selection.empty || editor.isActive('link')) chain.setLink({ href: address }).run()
  else {
    const before = selection.$from.parent.textBetween(0, selection.$from.parentOffset)
    const text = address.replace(/^https?:\/\//i, '')
    chain
      .insertContent([
        ...(/\S$/.test(before) ? [{ type: 'text', text: ' ' }] : []),
        { type: 'text', text, marks: [{ type: 'link', attrs: { href: address } }] },
        { type: 'text', text: ' ' },
      ])
      .run()
  }
}
