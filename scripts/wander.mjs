import { spawnSync } from 'node:child_process'
import { parseArgs } from 'node:util'
import { installPackages, root } from './setup.mjs'

const { values } = parseArgs({
  options: {
    seed: { type: 'string', default: '1' },
    steps: { type: 'string', default: '300' },
    // The number of walks. Each has a seed of its own, and `walkers` of them run at the same time.
    walks: { type: 'string' },
    // A name from wander/places.ts. Without it, each walk mostly uses another part.
    part: { type: 'string', default: '' },
    walkers: { type: 'string', default: '2' },
  },
})

installPackages()

const env = {
  ...process.env,
  WANDER_SEED: values.seed,
  WANDER_STEPS: values.steps,
  WANDER_PART: values.part,
  WANDER_WALKS: values.walks ?? values.walkers,
}
const words = ['playwright', 'test', '--config', 'wander', '--workers', values.walkers]
process.exit(spawnSync('npx', words, { cwd: root, stdio: 'inherit', env }).status ?? 1)
