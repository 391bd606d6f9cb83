const { createHash } = require('node:crypto')
const path = require('node:path')

/** How many characters may be downloaded twice before code that several screens share gets a file of its own. */
const REPEATED_AT_MOST = 30_000

/**
 * Wraps the serializer of the browser build. Its one script keeps what the start needs; all other code goes into
 * files that import() fetches. Expo's own splitting would load whatever two screens share at the start.
 */
const splitCode = serialize => async (entry, preModules, graph, options) => {
  const { serializerOptions, createModuleId } = options
  const { platform, customTransformOptions } = graph.transformOptions
  // The page of a DOM component is one file that a phone's web view loads.
  const isPage = platform === 'web' && serializerOptions?.output === 'static' && !customTransformOptions?.dom
  if (!isPage) return serialize(entry, preModules, graph, options)

  const inOnePiece = { ...options, serializerOptions: { ...serializerOptions, splitChunks: false } }
  const { artifacts, assets } = await serialize(entry, preModules, graph, inOnePiece)
  const script = artifacts.find(({ type }) => type === 'js')
  const [runtime, ...statements] = script.source.split(/\n(?=__[dr]\()/)
  const runs = statements.filter(statement => statement.startsWith('__r('))
  const modules = new Map(statements.filter(one => one.startsWith('__d(')).map(code => [idOf(code), code]))
  const write = ids => [...ids].map(id => modules.get(id)).join('\n')

  const needs = readNeeds(graph, createModuleId)
  const atStart = withNeeds(
    runs.map(run => Number(/\d+/.exec(run)[0])),
    needs,
  )
  const files = []
  const addFile = (name, ids) => {
    const source = write(ids)
    const hash = createHash('md5').update(source).digest('hex')
    const filename = path.posix.join(path.posix.dirname(script.filename), `${name}-${hash}.js`)
    const metadata = { ...script.metadata, isAsync: true, requires: [], modulePaths: [], paths: {} }
    files.push({ ...script, filename, originFilename: name, source, metadata })
    return `/${filename}`
  }

  const filesOf = {}
  for (const { users, ids } of groupByUsers(needs, atStart, modules)) {
    const repeated = (users.length - 1) * write(ids).length
    if (repeated > REPEATED_AT_MOST) {
      const file = addFile('shared', ids)
      for (const user of users) (filesOf[user] ??= { shared: [], own: [] }).shared.push(file)
    } else for (const user of users) (filesOf[user] ??= { shared: [], own: [] }).own.push(...ids)
  }
  const table = Object.entries(filesOf).map(([user, { shared, own }]) => [
    user,
    own.length > 0 ? [...shared, addFile(needs.get(Number(user)).name, own)] : shared,
  ])

  const source = [
    // Has the browser compile the functions while they arrive, not one by one as they are called.
    '//# allFunctionsCalledOnLoad',
    `globalThis.codeFiles=${JSON.stringify(Object.fromEntries(table))};${runtime}`,
    write([...modules.keys()].filter(id => atStart.has(id))),
    // Not called by the script itself: each error caught on the way would have it read again for line numbers.
    `queueMicrotask(()=>{${runs.join('')}})`,
  ].join('\n')
  return { artifacts: [{ ...script, source }, ...files, ...artifacts.filter(one => one !== script)], assets }
}

/** A module ends with its number and the numbers of those it uses; an optional one that is absent is null. */
const idOf = code => Number(/,(\d+),\[(?:\d|null|,)*\]\);?\s*$/.exec(code)[1])

/** For each module its name, what it can't run without, and what it only fetches when needed. */
function readNeeds({ dependencies }, idOfPath) {
  const needs = new Map()
  for (const [file, module] of dependencies) {
    const uses = [...module.dependencies.values()].filter(({ absolutePath }) =>
      dependencies.has(absolutePath),
    )
    const idsWhere = isWanted =>
      uses
        .filter(({ data }) => isWanted(data.data.asyncType))
        .map(({ absolutePath }) => idOfPath(absolutePath))
    needs.set(idOfPath(file), {
      name: path.parse(file).name,
      now: idsWhere(type => !type),
      later: idsWhere(type => type === 'async' || type === 'prefetch'),
    })
  }
  return needs
}

function withNeeds(ids, needs) {
  const all = new Set(ids)
  for (const id of all) for (const needed of needs.get(id)?.now ?? []) all.add(needed)
  return all
}

/** The code that the start does not need, grouped by the import()s that do. */
function groupByUsers(needs, atStart, modules) {
  const imported = new Set([...needs.values()].flatMap(({ later }) => later).filter(id => !atStart.has(id)))
  const usersOf = new Map()
  for (const user of imported)
    for (const id of withNeeds([user], needs))
      if (!atStart.has(id) && modules.has(id)) usersOf.set(id, [...(usersOf.get(id) ?? []), user])
  const groups = new Map()
  for (const [id, users] of usersOf) {
    const key = users.join()
    if (!groups.has(key)) groups.set(key, { users, ids: [] })
    groups.get(key).ids.push(id)
  }
  return groups.values()
}

module.exports = { splitCode }
