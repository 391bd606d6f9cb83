const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env')
const tsx = require('tsx/cjs/api')

const { startCompany } = tsx.require('../../services/company.ts', module.filename)

/** Each file of the walk gets a company of its own. It runs outside of Jest's globals, which are a phone's. */
module.exports = class WalkEnvironment extends PhoneEnvironment {
  isOver = false

  async setup() {
    await super.setup()
    this.company = this.global.company = await startCompany()
    // An app never ends by itself: what it has planned must neither run after the walk nor keep Node alive.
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
