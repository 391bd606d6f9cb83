import { useNavigation } from '@react-navigation/native'
import { skipToken, type SkipToken } from '@reduxjs/toolkit/query'
import { useEffect, useEffectEvent, useState } from 'react'
import { shallowEqual } from 'react-redux'
import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'
import { network } from '@/platform/device/network'

/**
 * Returns a query's arguments once its section has been near with them, and `skipToken` until then. So a section far
 * away asks for nothing new, and keeps its content as long as the arguments stay the same.
 */
export function useWhileNear<Args>(isNear: boolean, args: Args | SkipToken): Args | SkipToken {
  const [asked, setAsked] = useState<Args | SkipToken>(skipToken)
  const isAsked = shallowEqual(args, asked)
  if (isNear && !isAsked) setAsked(args)
  return isAsked ? asked : skipToken
}

/**
 * Repeats a failed request when the customer comes back to its section or its page, and when the connection returns.
 * Otherwise a bad start would leave the page without products for as long as the app runs.
 */
export function useRetryWhenNear(isNear: boolean, query: { isError: boolean; refetch(): unknown }) {
  const navigation = useNavigation()
  const retry = useEffectEvent(() => query.isError && query.refetch())
  useEffect(() => {
    if (!isNear) return
    retry()
    const stopFocus = navigation.addListener('focus', () => retry())
    const stopNetwork = network.onChange(isConnected => isConnected && retry())
    return () => {
      stopFocus()
      stopNetwork()
    }
  }, [isNear, navigation])
}

/**
 * The list in a query's answer, or undefined until it comes. After a failure the list is empty, even during another
 * try, and even if the query still holds the answer for another city or tag.
 */
export function listIn<Answer, Item>(
  query: { data?: Answer; error?: unknown },
  pick: (answer: Answer) => Item[] | undefined,
): Item[] | undefined {
  if (query.error) return NONE
  return query.data === undefined ? undefined : (pick(query.data) ?? NONE)
}

type ProductQuery = { currentData?: { products?: CatalogueProduct[] }; error?: unknown }

/**
 * Only the products of the present city, since the cart uses a card's price. If they are asked for again after an
 * absence, they stay until the new ones have come.
 */
export const productsIn = ({ currentData, error }: ProductQuery) =>
  listIn({ data: currentData, error: currentData ? undefined : error }, answer => answer.products)

const NONE: never[] = []
