// These functions are sent into the page, so they can't use anything outside themselves.

declare global {
  interface Window {
    /** The time at which the awaited element came into view, by the clock of performance.now(). */
    sighted: Promise<number>
    recording?: Recording
    stopRecording(): Recording
  }
}

type Recording = {
  commits: number
  components: number
  /** The outermost element of each component that was drawn again. */
  redrawn: Set<Node>
  frames: number[]
  /** The times at which a finger or key first went down, and at which it came up again or had typed. */
  touchedAt?: number
  pressedAt?: number
}

/** The fields of React's tree that we read. The production build has them, too. */
type Fiber = {
  flags: number
  stateNode: unknown
  child: Fiber | null
  sibling: Fiber | null
  alternate: Fiber | null
}

/** Notes the frame in which an element shows. Asking the page again and again would slow it down. */
export function watchFor(selector: string) {
  window.sighted = new Promise(resolve => {
    const sight = new IntersectionObserver(entries => {
      const seen = entries.find(({ isIntersecting }) => isIntersecting)
      if (!seen) return
      sight.disconnect()
      resolve(seen.time)
    })
    const look = () => {
      const element = document.querySelector(selector)
      if (!element) return
      arrival.disconnect()
      sight.observe(element)
    }
    const arrival = new MutationObserver(look)
    arrival.observe(document, { childList: true, attributes: true, subtree: true })
    look()
  })
}

/** React reports each commit to its developer tools, if they are there before React starts. This takes their place. */
export function listenToReact() {
  const PERFORMED_WORK = 1

  function elementOf(fiber: Fiber): Node | undefined {
    if (fiber.stateNode instanceof Node) return fiber.stateNode
    return fiber.child && !fiber.child.sibling ? elementOf(fiber.child) : undefined
  }

  function count(fiber: Fiber, recording: Recording) {
    if (fiber.flags & PERFORMED_WORK) {
      recording.components += 1
      const element = fiber.alternate && elementOf(fiber)
      if (element) recording.redrawn.add(element)
    }
    // If React has skipped the children, they still have the marks of an earlier commit.
    if (fiber.child === fiber.alternate?.child) return
    for (let child = fiber.child; child; child = child.sibling) count(child, recording)
  }

  function onCommitFiberRoot(_renderer: number, root: { current: Fiber }) {
    if (!window.recording) return
    window.recording.commits += 1
    count(root.current, window.recording)
  }

  const hook = { supportsFiber: true, inject: () => 1, onCommitFiberRoot }
  Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook })
}

export function record() {
  const ended = new AbortController()
  const recording: Recording = { commits: 0, components: 0, redrawn: new Set(), frames: [] }
  window.recording = recording
  window.stopRecording = () => {
    ended.abort()
    window.recording = undefined
    return recording
  }

  const on = (type: string, listener: (event: Event) => void) =>
    addEventListener(type, listener, { capture: true, passive: true, signal: ended.signal })
  for (const type of ['pointerdown', 'keydown', 'wheel'])
    on(type, ({ timeStamp }) => (recording.touchedAt ??= timeStamp))
  for (const type of ['pointerup', 'keydown'])
    on(type, ({ timeStamp }) => (recording.pressedAt ??= timeStamp))

  performance.clearResourceTimings()
  requestAnimationFrame(function noteFrame(time) {
    if (ended.signal.aborted) return
    recording.frames.push(time)
    requestAnimationFrame(noteFrame)
  })
}
