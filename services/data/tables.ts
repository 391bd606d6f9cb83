import { readFileSync } from 'node:fs'
import path from 'node:path'

type TableSection = { heading: string[]; rows: string[][] }

const cellsOf = (line: string) => line.split('|').map(cell => cell.trim())

export const listIn = (cell = '') =>
  cell
    .split(',')
    .map(item => item.trim())
    .filter(Boolean)

/** Reads a text table of this folder: "#" begins a section, "|" stands between cells. */
export function readTable(fileName: string): TableSection[] {
  const sections: TableSection[] = []
  for (const line of readFileSync(path.join(__dirname, fileName), 'utf8').split('\n')) {
    if (line.startsWith('#')) sections.push({ heading: cellsOf(line.slice(1)), rows: [] })
    else if (line.trim()) sections.at(-1)?.rows.push(cellsOf(line))
  }
  return sections
}
