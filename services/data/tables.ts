import { readFileSync } from 'node:fs'
import path from 'node:path'

type TableSection = { heading: string[]; rows: string[][] }

const cellsOf = (line: string) => line.split('|').map(cell => cell.trim())

export const listIn = (cell = '') =>
  cell
    .split(',')
    .map(item => item.trim())
    .filter(Boolean)

/** Reads a text table, by its path in `services`: "#" begins a section, "|" stands between cells. */
export function readTable(file: string): TableSection[] {
  const sections: TableSection[] = []
  for (const line of readFileSync(path.join(__dirname, '..', file), 'utf8').split('\n')) {
    if (line.startsWith('#')) sections.push({ heading: cellsOf(line.slice(1)), rows: [] })
    else if (line.trim()) sections.at(-1)?.rows.push(cellsOf(line))
  }
  return sections
}
