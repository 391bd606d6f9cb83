// JavaScript, since plugins can't import TypeScript files.

/**
 * Changes a native file. An upgrade that writes it differently stops the build here, not on phones.
 * @param {string} contents
 * @param {string} old
 * @param {string} replacement
 */
exports.replaceText = (contents, old, replacement) => {
  if (contents.split(old).length !== 2) throw new Error(`A native file should hold this text once:\n${old}`)
  return contents.replace(old, () => replacement)
}
