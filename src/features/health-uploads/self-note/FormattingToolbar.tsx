/*
 * Draws the tools that format the text at the caret. What is lit or disabled follows from the
 * state that the editor last reported, and a press sends a command back through onRun. Nothing is
 * switched here, so a button lights up only once the editor reports the change.
 */
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import * as Icons from '@/features/health-uploads/self-note/pictures/noteIcons'
import type {
  RichTextFormat,
  RichTextHandle,
  RichTextState,
} from '@/platform/views/rich-text/richTextEditor.types'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import type { IconProps } from '@/ui/pictures/Sign'

type FormattingToolbarProps = {
  state?: RichTextState
  onRun: RichTextHandle['run']
  onHideKeyboard: () => void
  /**
   * Unlike the other tools, this one runs no command at once, since an address has to be typed
   * first.
   */
  onLink: () => void
}

const FORMATS: [RichTextFormat, string, ComponentType<IconProps>][] = [
  ['bold', 'Bold', Icons.Bold],
  ['italic', 'Italic', Icons.Italic],
  ['underline', 'Underline', Icons.Underline],
  ['bulletList', 'Bulleted list', Icons.BulletList],
]

export function FormattingToolbar({ state, onRun, onHideKeyboard, onLink }: FormattingToolbarProps) {
  // Before the editor's first report there is no state. Then no format is lit and both indent
  // tools are disabled, while bold and the other formats can be pressed already.
  const { formats = [], canIndent = false, canOutdent = false, link } = state ?? {}
  return (
    <View role="toolbar" aria-label="Formatting" style={styles.toolbar}>
      <Tool label="Hide keyboard" Icon={Icons.HideKeyboard} onPress={onHideKeyboard} />
      {FORMATS.map(([format, label, Icon]) => (
        <Tool
          key={format}
          label={label}
          Icon={Icon}
          isSwitch
          isOn={formats.includes(format)}
          onPress={() => onRun(format)}
        />
      ))}
      <Tool label="Indent" Icon={Icons.Indent} isDisabled={!canIndent} onPress={() => onRun('indent')} />
      <Tool label="Outdent" Icon={Icons.Outdent} isDisabled={!canOutdent} onPress={() => onRun('outdent')} />
      <Tool label="Insert link" Icon={Icons.Link} isOn={link !== undefined} onPress={onLink} />
    </View>
  )
}

type ToolProps = {
  label: string
  Icon: ComponentType<IconProps>
  isSwitch?: boolean
  isOn?: boolean
  isDisabled?: boolean
  onPress: () => void
}

/**
 * A switch is announced as a checkbox with its state. The link tool also lights up through isOn,
 * but stays a plain button, because a press opens a dialog and toggles nothing. For the icon's
 * colour, isDisabled goes before isOn.
 */
const Tool = ({ label, Icon, isSwitch = false, isOn = false, isDisabled, onPress }: ToolProps) => (
  <BasePressable
    accessibilityRole={isSwitch ? 'checkbox' : 'button'}
    accessibilityLabel={label}
    aria-checked={isSwitch ? isOn : undefined}
    disabled={isDisabled}
    onPress={onPress}
    customStyle={[styles.tool, isOn && styles.on]}
  >
    <Icon size={22} color={isDisabled ? Colors.grey40 : isOn ? Colors.astonGreen80 : Colors.grey100} />
  </BasePressable>
)

const styles = StyleSheet.create({
  toolbar: {
    flexDirection: 'row',
    gap: 2,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderTopWidth: 1,
    borderColor: Colors.grey10,
  },
  tool: { flex: 1, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  on: { backgroundColor: Colors.astonGreen05 },
})
