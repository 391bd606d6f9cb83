const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env')
const tsx = require('tsx/cjs/api')

const { startCompany } = tsx.require('../../services/company.ts', module.filename)

/**
 * Each file of the walk gets a company of its own. The company runs outside of Jest's globals, since those play a
 * phone.
 */
module.exports = class WalkEnvironment extends PhoneEnvironment {
  isOver = false

  async setup() {
    await super.setup()
    this.company = this.global.company = await startCompany()
    // An app never ends by itself. Its timers must not run after the walk, and must not keep Node alive.
    for (const name of ['setTimeout', 'setInterval']) {
      const plan = this.global[name]
      this.global[name] = (work, ms, ...values) => plan(() => this.isOver || work(...values), ms).unref()
    }
  }

  handleTestEvent({ name }) {
    if (name === 'run_finish') this.isOver = true
  }

  async teardown() {
    await this.company?.close()
    await super.teardown()
  }
}
