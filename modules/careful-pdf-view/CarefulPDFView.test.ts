import { runJava, testWithJava } from '../testing/java'

testWithJava(
  'Android closes a PDF when its page is drawn, and stands still for no page that takes long',
  () => {
    const happened = runJava([__dirname], 'com.github.barteksc.pdfviewer.Reader')
    expect(happened.trim().split('\n')).toEqual([
      'First drew page 1',
      'First closed',
      'Left',
      'Second drew page 1',
      'Second closed',
    ])
  },
)
