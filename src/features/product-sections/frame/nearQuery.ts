import { useNavigation } from '@react-navigation/native'
import { skipToken, type SkipToken } from '@reduxjs/toolkit/query'
import { useEffect, useEffectEvent, useState } from 'react'
import { shallowEqual } from 'react-redux'
import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'
import { network } from '@/platform/device/network'

/**
 * A query's arguments once its section has been near with them, and `skipToken` until then. A section far away so asks
 * for nothing new, and keeps what it shows for as long as that is still what is wanted.
 */
export function useWhileNear<Args>(isNear: boolean, args: Args | SkipToken): Args | SkipToken {
  const [asked, setAsked] = useState<Args | SkipToken>(skipToken)
  const isAsked = shallowEqual(args, asked)
  if (isNear && !isAsked) setAsked(args)
  return isAsked ? asked : skipToken
}

/**
 * A request that failed gets another chance when the customer comes back to its section or its page, and when the
 * connection returns. Otherwise a bad start would leave the page without products for as long as the app runs.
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
 * The list in a query's answer, or undefined while it is to come. A failure counts as an empty list, also during
 * another try, and even though the query still holds the answer for another city or tag.
 */
export function listIn<Answer, Item>(
  query: { data?: Answer; error?: unknown },
  pick: (answer: Answer) => Item[] | undefined,
): Item[] | undefined {
  if (query.error) return NONE
  return query.data === undefined ? undefined : (pick(query.data) ?? NONE)
}

type ProductQuery = { currentData?: { products?: CatalogueProduct[] }; error?: unknown }

/** The products of the present city only, as the cart takes a card's price. */
export const productsIn = ({ currentData, error }: ProductQuery) =>
  listIn({ data: currentData, error }, answer => answer.products)

const NONE: never[] = []
