// JavaScript, since plugins can't import TypeScript files.

/**
 * Changes a generated native file. An upgrade that writes the file differently stops the build here, not on phones.
 * @param {string} contents
 * @param {string} old
 * @param {string} replacement
 */
exports.replaceText = (contents, old, replacement) => {
  if (contents.split(old).length !== 2)
    throw new Error(`The generated native project should hold this text once:\n${old}`)
  return contents.replace(old, () => replacement)
}
