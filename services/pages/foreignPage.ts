import { BRIDGE } from './shell'

export const FOREIGN_PATH = '/journal/before-a-blood-test'

/** A page that isn't the company's, though its pages lead there. */
export const foreignPage = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>Before a blood test · The Morning Journal</title>
    <link rel="icon" href="data:,">
    ${BRIDGE}
    <style>
      body { max-width: 36em; margin: 0 auto; padding: 24px 22px 48px; font: 18px/1.65 Georgia, serif; color: #222; background: #fffdf8 }
      header { padding-bottom: 10px; border-bottom: 3px double #222; text-align: center; font-size: 22px; font-variant: small-caps }
      h1 { margin: 28px 0 8px; font-size: 32px; line-height: 1.2 }
      em { color: #666 }
    </style>
  </head>
  <body>
    <header>The Morning Journal</header>
    <h1>Before a blood test</h1>
    <p><em>Four things that make it easier.</em></p>
    <p>Drink water: veins are easier to find. Eat nothing for ten hours if your sample is taken fasting, and have your
      breakfast ready for afterwards.</p>
    <p>Wear a sleeve that rolls up. And say so if you have ever felt faint: lying down is no trouble to anybody.</p>
  </body>
</html>
`
