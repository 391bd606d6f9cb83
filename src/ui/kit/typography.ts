import { typeStyle } from '@/ui/kit/typeStyle'

/** The type scale: Montserrat in the groups named Primary, Manrope in those named Secondary. */
export const typography = {
  Display: {
    Primary: {
      'XXL-3': typeStyle('Montserrat', 'Bold', 48, 60),
      'XL-3': typeStyle('Montserrat', 'Bold', 40, 50),
      'L-3': typeStyle('Montserrat', 'Bold', 32, 40),
      'M-2': typeStyle('Montserrat', 'SemiBold', 24, 30),
      'S-3': typeStyle('Montserrat', 'SemiBold', 20, 24),
    },
  },
  Heading: {
    Primary: {
      'L-3': typeStyle('Montserrat', 'Bold', 18, 22),
      'M-2': typeStyle('Montserrat', 'SemiBold', 16, 20),
      'S-2': typeStyle('Montserrat', 'SemiBold', 14, 18),
    },
    Secondary: {
      'M-4': typeStyle('Manrope', 'ExtraBold', 18, 28),
      'S-4': typeStyle('Manrope', 'ExtraBold', 16, 20),
    },
  },
  Title: {
    Primary: {
      'L-3': typeStyle('Montserrat', 'SemiBold', 16, 20),
      'M-3': typeStyle('Montserrat', 'SemiBold', 14, 18),
      'Title-S': typeStyle('Montserrat', 'Medium', 12, 16),
    },
    Secondary: {
      'XS-2': typeStyle('Manrope', 'SemiBold', 14, 20),
      'S-2': typeStyle('Manrope', 'SemiBold', 16, 24),
      'S-4': typeStyle('Manrope', 'ExtraBold', 16, 24),
      'M-4': typeStyle('Manrope', 'ExtraBold', 18, 24),
      'L-4': typeStyle('Manrope', 'ExtraBold', 20, 32),
    },
  },
  Body: {
    Primary: {
      'Body-L': typeStyle('Montserrat', 'Medium', 14, 20),
      'Body-M': typeStyle('Montserrat', 'Medium', 12, 18),
      'Body-S': typeStyle('Montserrat', 'Medium', 10, 14),
    },
    Secondary: {
      'S-1': typeStyle('Manrope', 'Medium', 12, 16),
      'S-4': typeStyle('Manrope', 'ExtraBold', 12, 16),
      'M-1': typeStyle('Manrope', 'Medium', 14, 20),
      'M-2': typeStyle('Manrope', 'SemiBold', 14, 20),
      'M-3': typeStyle('Manrope', 'Bold', 14, 20),
      'L-4': typeStyle('Manrope', 'ExtraBold', 16, 24),
    },
  },
  Label: {
    Primary: {
      'Label-XL': typeStyle('Montserrat', 'SemiBold', 16, 20),
      'Label-L': typeStyle('Montserrat', 'SemiBold', 14, 18),
      'Label-M': typeStyle('Montserrat', 'SemiBold', 12, 16),
      'Label-S': typeStyle('Montserrat', 'Medium', 12, 16),
      'Label-XS': typeStyle('Montserrat', 'SemiBold', 10, 14),
    },
    Secondary: {
      'XS-4': typeStyle('Manrope', 'ExtraBold', 10, 12),
      'S-1': typeStyle('Manrope', 'Medium', 12, 16),
      'S-4': typeStyle('Manrope', 'ExtraBold', 12, 16),
      'M-1': typeStyle('Manrope', 'Medium', 14, 20),
      'M-4': typeStyle('Manrope', 'ExtraBold', 14, 20),
      'L-2': typeStyle('Manrope', 'SemiBold', 16, 24),
      'L-4': typeStyle('Manrope', 'ExtraBold', 16, 24),
    },
  },
  Error: {
    'Error-XL': typeStyle('Montserrat', 'SemiBold', 16, 20),
    'Error-L': typeStyle('Montserrat', 'SemiBold', 14, 18),
    'Error-M': typeStyle('Montserrat', 'SemiBold', 12, 16),
    'Error-S': typeStyle('Montserrat', 'Medium', 12, 16),
  },
} as const
