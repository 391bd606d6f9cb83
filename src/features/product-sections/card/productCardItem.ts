import type { ComponentType } from 'react'
import type { IconProps } from '@/ui/pictures/Sign'

export const ADD_TO_CART = 'Add to Cart'
export const REMOVE_FROM_CART = 'Remove'

/** The data that a card draws. A missing text or number stays empty. */
export type ProductCardItem = {
  title?: string
  tag?: string
  noTag?: boolean
  /** The list price, struck through when `discounted`. */
  price?: number
  discounted?: boolean
  discountedPrice?: number
  discountPercentage?: number
  /** Counts parameters instead of tests. */
  withParameters?: boolean
  noOfParameters?: number
  noOfTests?: number
  /** When the report is ready: a lead-in, and the time. */
  appTatInformation?: { description?: string; tat?: string }
  noDetails?: boolean
  onViewDetailsPress?: () => void
  /** True for "add", false for "remove". */
  activeButton?: boolean
  activeButtonText?: string
  inActiveButtonText?: string
  ActiveButtonIcon?: ComponentType<IconProps> | null
  InaActiveButtonIcon?: ComponentType<IconProps> | null
  onTogglePress: () => void
  loading?: boolean
}
