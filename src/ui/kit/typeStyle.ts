type Family = 'Montserrat' | 'Manrope'
type Weight = 'Medium' | 'SemiBold' | 'Bold' | 'ExtraBold'

export function typeStyle<F extends Family, W extends Weight>(
  family: F,
  weight: W,
  fontSize: number,
  lineHeight: number,
) {
  return {
    fontFamily: `${family}-${weight}` as const,
    fontSize,
    lineHeight,
    letterSpacing: 0,
    paragraphIndent: 0,
    textCase: 'none',
    textDecoration: 'none',
  } as const
}

export const manrope = {
  medium: (fontSize: number, lineHeight: number) => typeStyle('Manrope', 'Medium', fontSize, lineHeight),
  semiBold: (fontSize: number, lineHeight: number) => typeStyle('Manrope', 'SemiBold', fontSize, lineHeight),
  extraBold: (fontSize: number, lineHeight: number) =>
    typeStyle('Manrope', 'ExtraBold', fontSize, lineHeight),
}
