import path from 'node:path'
import { runJava, testWithJava } from '../testing/java'

testWithJava('an uncaught error ends the app, once no update can help', () => {
  const folders = ['android/src', 'standIns'].map(folder => path.join(__dirname, folder))
  expect(runJava(folders, 'Phone').trim().split('\n')).toEqual([
    'without updates: the error after 0 ms',
    'at the start, drawn by what failed: the error after 10000 ms',
    'at the start, another version stays unseen: the error after 10000 ms',
    'at the start, another version is drawn: runs on',
    'later: the error after 0 ms',
  ])
})
