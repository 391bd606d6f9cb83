const { defineConfig } = require('eslint/config')
const expo = require('eslint-config-expo/flat')

// Which way imports point: each folder may use only those to its right.
const LAYERS = ['app', 'features', 'ui', 'analytics', 'core', 'platform']
// And each feature only those below it.
const FEATURES = [
  'product-page',
  'order-tracking',
  'member-details',
  'web-pages',
  'payment',
  'slots',
  'health-uploads',
  'health-profile',
  'health-records',
  'profile',
  'catalogue',
  'home',
  'auth',
  'assisted-purchase',
  'address',
  'active-orders',
  'product-sections',
  'cart',
]
const inOrder = (parent, folders) =>
  folders.flatMap((folder, position) =>
    folders.slice(0, position).map(above => ({ target: `${parent}/${folder}`, from: `${parent}/${above}` })),
  )
const zones = [...inOrder('./src', LAYERS), ...inOrder('./src/features', FEATURES)]

// Also within a shadow or a gradient. A number such as "#123" may stand in a sentence.
const COLOUR = /^#[0-9a-f]{3}$|#([0-9a-f]{6}|[0-9a-f]{8})\b|rgba?\(/i

const TYPESCRIPT = ['**/*.ts', '**/*.tsx']

// TypeScript knows its globals by itself, so give its files none: the import rules go through the whole list at each
// import, and parse all files once more for each different list.
const expoRules = expo.flatMap(({ languageOptions: { globals, ...options } = {}, ...config }) => [
  { ...config, languageOptions: options },
  ...(globals
    ? [{ files: config.files ?? ['**/*'], ignores: TYPESCRIPT, languageOptions: { globals } }]
    : []),
])

// What needs mending on a phone or in the browser is used through one piece of the kit.
const pictures = [
  { name: 'react-native', importNames: ['Image', 'ImageBackground'] },
  { name: 'expo-image' },
].map(path => ({ ...path, message: 'Draw picture files with BaseImage (src/ui/basics).' }))
const pressables = {
  name: 'react-native',
  importNames: ['Pressable', 'TouchableOpacity', 'TouchableHighlight', 'TouchableWithoutFeedback'],
  message: 'Use BasePressable (src/ui/basics): in a browser only it knows hitSlop, and all keys.',
}
const safeAreas = {
  name: 'react-native-safe-area-context',
  importNames: ['SafeAreaView'],
  message: 'Use SafeArea (src/ui): the bars in it then add no inset of their own.',
}
// A rule of another name than the platform layer's, or it would replace it.
const onlyThroughKit = (files, ...paths) => ({
  files,
  rules: { '@typescript-eslint/no-restricted-imports': ['error', ...paths.flat()] },
})

module.exports = defineConfig([
  {
    ignores: [
      'dist/**',
      'android/**',
      'ios/**',
      '.company/**',
      '.cache/**',
      'test-results/**',
      'public/pdf.worker.js',
    ],
  },
  expoRules,
  {
    files: TYPESCRIPT,
    languageOptions: { parserOptions: { projectService: true } },
    settings: {
      'import/internal-regex': '^@/',
      // Or the cycle rule parses each library to its last file. What libraries export, the type check knows.
      'import/ignore': ['node_modules'],
    },
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: false }],
      '@typescript-eslint/consistent-type-imports': 'error',
      'import/no-cycle': ['error', { ignoreExternal: true }],
      'import/no-restricted-paths': ['error', { zones }],
      'import/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', 'parent', 'sibling'],
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
    },
  },
  {
    // Only the platform layer asks the system what it is, or speaks to the phone's libraries.
    files: ['src/{app,features,ui,analytics,core}/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: ['Platform', 'AppState', 'Linking', 'BackHandler', 'PermissionsAndroid'],
              message: 'Ask the platform layer (src/platform) instead.',
            },
          ],
        },
      ],
    },
  },
  onlyThroughKit(['src/**/*.{ts,tsx}'], pictures, pressables, safeAreas),
  onlyThroughKit(
    ['src/ui/basics/BaseImage.tsx', 'src/platform/device/files/keptCopies.ts'],
    pressables,
    safeAreas,
  ),
  // A backdrop is no button.
  onlyThroughKit(
    ['src/ui/basics/BasePressable.tsx', 'src/ui/{sheets,dialogs}/**/*.tsx'],
    pictures,
    safeAreas,
  ),
  onlyThroughKit(['src/ui/SafeArea.tsx'], pictures, pressables),
  {
    // Colours and faces are named once. Drawings keep their own.
    files: ['src/{app,features,ui}/**/*.{ts,tsx}'],
    ignores: ['src/ui/kit/**', '**/pictures/**', '**/colors.ts', '**/*.test.*'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: `Literal[value=${COLOUR}], TemplateElement[value.raw=${COLOUR}]`,
          message: 'Take the colour from Colors (src/ui/kit/colors.ts), or name it there.',
        },
        {
          selector: 'Literal[value=/^(Manrope|Montserrat)-/]',
          message: 'Take the face from Fonts (src/ui/kit/fonts.ts).',
        },
      ],
    },
  },
  {
    // Browsers and Node have these; the phones' engine lacks them, or may.
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['**/*.web.*', '**/*.test.*'],
    rules: {
      'no-restricted-properties': [
        'error',
        ...['toSorted', 'toReversed', 'toSpliced', 'with'].map(property => ({
          property,
          message: 'Phones may lack it: change a copy, as in [...list].sort().',
        })),
        { object: 'Animated', property: 'Image', message: 'Move a view that holds a BaseImage.' },
        {
          object: 'Intl',
          allowProperties: ['Collator', 'DateTimeFormat', 'NumberFormat'],
          message: 'Phones may lack it.',
        },
      ],
    },
  },
  {
    // A library whose native part may be missing is loaded only once that part was found.
    files: ['src/platform/**/*.ts'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  {
    files: ['react-native.config.js', 'plugins/*.js'],
    languageOptions: { globals: { __dirname: 'readonly' } },
  },
  {
    files: ['jest.setup.js', 'src/testing/**', 'walk/**'],
    ignores: TYPESCRIPT,
    languageOptions: { globals: { jest: 'readonly' } },
  },
  {
    // Playwright's fixtures are handed on through a function called "use", and need a pattern even when empty.
    files: ['e2e/**', 'bench/**', 'wander/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
])
