import { runInNewContext } from 'node:vm'
import { splitCode } from './splitCode'

type File = { type: string; filename: string; source: string }

/** The entry fetches a screen when it is needed. The screen uses a library, whose optional dependency is absent. */
const MODULES: Record<string, { now?: string[]; later?: string[] }> = {
  'entry.js': { later: ['screen.js'] },
  'screen.js': { now: ['library.js'] },
  'library.js': { now: ['absent.js'] },
}
/**
 * A module's id is its place in this list, so the order of MODULES must match the script:
 * 'library.js' is 2 here and in `__d(function(){},2,[null])`.
 */
const PATHS = Object.keys(MODULES)

/**
 * Each statement starts on a line of its own, because the splitter cuts the source at the line
 * breaks before `__d(` and `__r(`.
 */
const SCRIPT: File = {
  type: 'js',
  filename: 'js/index.js',
  source: [
    'var runtime;',
    '__d(function(){},0,[1]);',
    '__d(function(){},1,[2]);',
    '__d(function(){},2,[null]);',
    '__r(0);',
  ].join('\n'),
}

async function build(customTransformOptions = {}): Promise<File[]> {
  const use = (asyncType: string | null) => (absolutePath: string) => ({
    absolutePath,
    data: { data: { asyncType } },
  })
  const modules = Object.entries(MODULES).map(
    ([file, { now = [], later = [] }]) =>
      [file, { dependencies: [...now.map(use(null)), ...later.map(use('async'))] }] as const,
  )
  const graph = {
    dependencies: new Map(modules),
    transformOptions: { platform: 'web', customTransformOptions },
  }
  const options = {
    serializerOptions: { output: 'static' },
    createModuleId: (file: string) => PATHS.indexOf(file),
  }
  const serialize = async () => ({ artifacts: [SCRIPT], assets: [] })
  return (await splitCode(serialize)('entry.js', [], graph, options)).artifacts
}

/** The modules that a file defines, and the files that it names for each import(). */
function run({ source }: File) {
  const defined: unknown[] = []
  const __d = (_code: unknown, id: number) => defined.push(PATHS[id])
  // The empty queueMicrotask keeps the start from running, as this context has no `__r`.
  const page = { __d, queueMicrotask() {}, codeFiles: undefined }
  runInNewContext(source, page)
  return { defined, fetches: page.codeFiles }
}

test('a screen gets a file of its own with its library, also when that lacks an optional dependency', async () => {
  const files = await build()
  // The library has one user, so nothing would be downloaded twice (0 repeated characters) and it
  // joins the screen's file. toEqual ignores the undefined `fetches` of the second file.
  expect(files.map(run)).toEqual([
    { defined: ['entry.js'], fetches: { 1: [`/${files[1]?.filename}`] } },
    { defined: ['screen.js', 'library.js'] },
  ])
})

test('the page of a DOM component stays as it is', async () => {
  expect(await build({ dom: 'editor.tsx' })).toEqual([SCRIPT])
})
