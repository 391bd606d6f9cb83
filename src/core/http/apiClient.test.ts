import { configureStore } from '@reduxjs/toolkit'
import {
  authReducer,
  logoutUser,
  setNetworkError,
  userLogin,
  userSaveTokensAndLoginFirebase,
} from '@/core/auth/authSlice'
import { createApiClient, initApiClient } from '@/core/http/apiClient'
import { readApiError } from '@/core/http/apiError'
import { Adapter } from '@/core/http/queryAdapter'
import type { StoreLink } from '@/core/http/storeLink'
import { followSessions } from '@/core/store/session'
import type { Answer, SentRequest } from '@/testing/pretendedServer'
import { pretendServer, UNENDING } from '@/testing/pretendedServer'

const HOST = 'https://api.test'
const client = createApiClient(HOST, true)

const isRenewal = ({ address }: SentRequest) => address.endsWith('/user/refresh/token/')
const tokenOf = ({ headers }: SentRequest) => headers.authorization

async function signedIn() {
  const store = configureStore({
    reducer: { auth: authReducer },
    middleware: getDefault => getDefault().prepend(followSessions),
  }) as unknown as StoreLink['store']
  initApiClient(store, userSaveTokensAndLoginFirebase, logoutUser, setNetworkError)
  await store.dispatch(userLogin({ access: 'old', refresh: 'refresh 1' }))
  return store
}

/** A server that accepts one access token only, and replaces refresh tokens. */
const acceptsOnlyNew = (request: SentRequest): Answer => {
  if (isRenewal(request)) return [200, { access: 'new', refresh: 'refresh 2' }]
  return tokenOf(request) === 'Bearer new' ? [200, { path: request.address }] : [401]
}

const failureOf = (call: Promise<unknown>) => call.then(() => 'no failure', readApiError)

test('requests refused together share one renewal, and each is sent again with the new token', async () => {
  const store = await signedIn()
  const sent = pretendServer(acceptsOnlyNew)
  const searchQuery = Adapter({ baseUrl: HOST })
  const api = { getState: store.getState, dispatch: store.dispatch } as Parameters<typeof searchQuery>[1]

  const answers = await Promise.all([client.get('/a'), client.post('/b', {}), searchQuery('/c', api, {})])

  expect(answers).toMatchObject([
    { path: `${HOST}/a` },
    { path: `${HOST}/b` },
    { data: { path: `${HOST}/c` } },
  ])
  expect(sent.filter(isRenewal).map(({ body }) => body)).toEqual([{ refresh: 'refresh 1' }])
  expect(store.getState().auth).toMatchObject({ accessToken: 'new', refreshToken: 'refresh 2' })
})

test('a refusal that arrives when the tokens are already new needs no renewal', async () => {
  const store = await signedIn()
  const sent = pretendServer(async request => {
    if (tokenOf(request) === 'Bearer old')
      await store.dispatch(userSaveTokensAndLoginFirebase({ access: 'new', refresh: 'refresh 2' }))
    return acceptsOnlyNew(request)
  })
  await expect(client.get('/a')).resolves.toEqual({ path: `${HOST}/a` })
  expect(sent.filter(isRenewal)).toEqual([])
})

test('a request is sent again once at most', async () => {
  await signedIn()
  const sent = pretendServer(request => (isRenewal(request) ? acceptsOnlyNew(request) : [401]))
  expect(await failureOf(client.get('/a'))).toMatchObject({ status: 401 })
  expect(sent.map(({ address }) => address)).toHaveLength(3)
})

test.each([
  [
    'forbidden: the customer is signed out',
    [403, {}],
    { status: 403 },
    { isLoggedIn: false, accessToken: '' },
  ],
  ['broken: the customer stays', [500, {}], { status: 500 }, { isLoggedIn: true, accessToken: 'old' }],
  [
    'unreachable: the customer stays',
    undefined,
    { code: 'ERR_NETWORK' },
    { isLoggedIn: true, networkError: 'Network Error' },
  ],
] as const)('a renewal that is %s', async (_name, renewal, failure, auth) => {
  const store = await signedIn()
  pretendServer(request => (isRenewal(request) ? renewal : [401]))
  expect(await failureOf(client.get('/a'))).toMatchObject(failure)
  expect(store.getState().auth).toMatchObject(auth)
})

test('a renewal that ends after a logout signs nobody in, and the next customer sends nothing for the last', async () => {
  const store = await signedIn()
  const sent = pretendServer(async request => {
    if (isRenewal(request)) {
      store.dispatch(logoutUser())
      await store.dispatch(userLogin({ access: 'hers', refresh: 'her refresh' }))
    }
    return acceptsOnlyNew(request)
  })
  expect(await failureOf(client.post('/address', {}))).toMatchObject({ status: 401 })
  expect(store.getState().auth.accessToken).toBe('hers')
  expect(sent.map(tokenOf)).toEqual(['Bearer old', undefined])
})

test('a renewal that outlives a logout doesn’t keep the next customer from theirs', async () => {
  const store = await signedIn()
  let endFirst = (_answer: Answer) => {}
  pretendServer(request =>
    isRenewal(request) ? new Promise(resolve => (endFirst = resolve)) : acceptsOnlyNew(request),
  )
  const last = failureOf(client.get('/a'))
  await new Promise(setImmediate)
  store.dispatch(logoutUser())
  await store.dispatch(userLogin({ access: 'hers', refresh: 'her refresh' }))

  const sent = pretendServer(acceptsOnlyNew)
  const call = client.get('/b')
  await new Promise(setImmediate)
  endFirst([200, { access: 'last', refresh: 'last refresh' }])
  expect(await call).toEqual({ path: `${HOST}/b` })
  expect(await last).toMatchObject({ status: 401 })
  expect(sent.filter(isRenewal).map(({ body }) => body)).toEqual([{ refresh: 'her refresh' }])
})

test('nobody signed in: no token is sent, and none renewed', async () => {
  const store = await signedIn()
  store.dispatch(logoutUser())
  const sent = pretendServer(() => [401])
  expect(await failureOf(client.get('/a'))).toMatchObject({ status: 401 })
  expect(sent.map(tokenOf)).toEqual([undefined])
})

describe('a call that fails', () => {
  test('tells of a lost connection, and the store knows', async () => {
    const store = await signedIn()
    pretendServer(() => undefined)
    const failure = await failureOf(client.get('/a'))
    expect(failure).toEqual({ code: 'ERR_NETWORK', name: expect.stringContaining('connection') })
    expect(store.getState().auth.networkError).toBe('Network Error')
  })

  test('tells when its caller cancelled it, and nobody else hears of it', async () => {
    const store = await signedIn()
    pretendServer(() => new Promise(() => {}))
    const controller = new AbortController()
    const call = failureOf(client.get('/a', { signal: controller.signal }))
    controller.abort()
    expect(await call).toMatchObject({ code: 'ERR_CANCELED' })
    expect(store.getState().auth.networkError).toBeNull()
  })

  test('carries what the server said', async () => {
    await signedIn()
    pretendServer(() => [400, { detail: 'No such voucher' }])
    expect(await failureOf(client.get('/a'))).toMatchObject({
      status: 400,
      message: { detail: 'No such voucher' },
    })
  })
})

test('an answer without a body resolves to the whole answer', async () => {
  await signedIn()
  pretendServer(() => [201])
  await expect(client.post('/a', {})).resolves.toMatchObject({ status: 201 })
})

test.each([
  ['answers', new Promise<Answer>(() => {})],
  ['ends its answer', [200, UNENDING] as const],
])('a server that never %s counts as out of reach, and holds up no later request', async (_name, answer) => {
  const store = await signedIn()
  jest.useFakeTimers()
  pretendServer(request => (isRenewal(request) ? answer : acceptsOnlyNew(request)))
  const first = failureOf(client.get('/a'))
  await jest.advanceTimersByTimeAsync(30_000)
  expect(await first).toMatchObject({ code: 'ERR_NETWORK' })

  pretendServer(acceptsOnlyNew)
  expect(await client.get('/b')).toEqual({ path: `${HOST}/b` })
  expect(store.getState().auth.accessToken).toBe('new')
  jest.useRealTimers()
})
