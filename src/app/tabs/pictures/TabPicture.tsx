/*
 * Gives the tab pictures their shared size, line colour and tint.
 */
import type { ReactNode } from 'react'
import { LineIcon } from '@/ui/pictures/LineIcon'
import { moderateHorizontalScale } from '@/ui/scale'

export type TabPictureProps = { isFocused: boolean }

/**
 * With 'none' a shape stays unfilled and only its lines show.
 */
export const tabFill = ({ isFocused }: TabPictureProps) => (isFocused ? '#ffe3bd' : 'none')

export const TabPicture = ({ isFocused, children }: TabPictureProps & { children: ReactNode }) => (
  <LineIcon size={moderateHorizontalScale(24)} color={isFocused ? '#ff970a' : '#757575'}>
    {children}
  </LineIcon>
)
