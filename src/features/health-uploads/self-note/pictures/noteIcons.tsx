/*
 * Calls `sign` once for each name as the module loads, so that importers share these constants and
 * none is made while drawing.
 */
import { sign } from '@/ui/pictures/Sign'

export const Camera = sign('camera')
export const Gallery = sign('gallery')

// Signs for formatting a text.
export const HideKeyboard = sign('hideKeyboard')
export const Bold = sign('bold')
export const Italic = sign('italic')
export const Underline = sign('underline')
export const BulletList = sign('bulletList')
export const Indent = sign('indent')
export const Outdent = sign('outdent')
export const Link = sign('link')
