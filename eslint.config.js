import tseslint from 'typescript-eslint';

/** What each room of the house may not reach into; ARCHITECTURE.md says why. */
const closedTo = {
  law: ['form', 'engine', 'app', 'desktop', 'tools', 'scenarios', 'e2e'],
  form: ['engine', 'app', 'desktop', 'tools', 'scenarios', 'e2e'],
  engine: ['form', 'app', 'desktop', 'tools', 'scenarios', 'e2e'],
  app: ['desktop', 'tools', 'scenarios', 'e2e'],
  desktop: ['form', 'engine', 'app', 'tools', 'scenarios', 'e2e'],
  tools: ['app', 'desktop', 'scenarios', 'e2e'],
};

/** The rooms of app/: each uses only those before it. */
const inApp = ['brenn-core', 'return-page', 'shell', 'offline', 'behaviour', 'page-scripts'];
inApp.forEach((room, i) => (closedTo[`app/${room}`] = [...closedTo.app, ...inApp.slice(i + 1)]));

const arrows = Object.entries(closedTo).map(([room, others]) => ({
  files: [`${room}/**/*.{ts,tsx}`],
  ignores: ['**/*.test.{ts,tsx}'],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: others.map((other) => ({
          regex: `^(\\.\\./)+${other}(/|$)`,
          message: `${room}/ does not use ${other}/ (see ARCHITECTURE.md).`,
        })),
      },
    ],
  },
}));

/** What may be imported for its types alone. */
const forTypesOnly = (regex, message) => ({ regex, message, allowTypeImports: true });
const formInApp = forTypesOnly(
  '^(\\.\\./)+form(/|$)',
  'app/ uses only the types of form/ (see ARCHITECTURE.md).',
);

/** The folders of these rooms: each uses only those before it, and none the files beside them, but for their types. */
const floors = {
  'app/brenn-core': ['platform', 'texts', 'dialogs', 'return', 'ways', 'gateway'],
  'app/return-page': ['page', 'inputs', 'table-files', 'tables', 'check', 'elements'],
};
const stairs = Object.entries(floors).flatMap(([room, folders]) =>
  folders.map((folder, i) => ({
    files: [`${room}/${folder}/**/*.{ts,tsx}`],
    ignores: ['**/*test*', '**/for-scripts/**'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          patterns: [
            formInApp,
            ...folders.slice(i + 1).map((other) => ({
              regex: `^\\.\\./${other}(/|$)`,
              message: `${other}/ stands above ${room}/${folder}/.`,
            })),
            forTypesOnly('^\\.\\./[^./][^/]*$', `It stands above ${room}/${folder}/.`),
          ],
        },
      ],
    },
  })),
);

/** What others may read of a room in form/: its fields, its totals, the checks that they show, and what else it shares. */
const face = {
  regex: String.raw`^(\.\./)+(?!(define|options|tables|texts|law)/)([\w-]+/)+(?!([\w-]+-)?(fields|totals|checks|shared)$)[\w-]+$`,
  message:
    'Rules and pages belong to their room; what others read stands among its fields or totals, or in its shared.ts.',
};

const loops = ['ForStatement', 'ForInStatement', 'ForOfStatement', 'WhileStatement', 'DoWhileStatement'];

export default tseslint.config(
  { ignores: ['dist/', 'node_modules/'] },
  tseslint.configs.recommended,
  { rules: { '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }] } },
  ...arrows,
  {
    files: ['app/**/*.{ts,tsx}'],
    ignores: ['**/*test*'],
    rules: { '@typescript-eslint/no-restricted-imports': ['error', { patterns: [formInApp] }] },
  },
  ...stairs,
  {
    files: ['engine/**/*.ts'],
    rules: {
      'no-restricted-globals': ['error', 'window', 'document', 'localStorage', 'sessionStorage', 'fetch'],
    },
  },
  {
    files: ['engine/context.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        { patterns: [{ regex: '^\\./(?!rule-data$)', message: 'All of engine/ stands on this file.' }] },
      ],
    },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    ignores: ['app/globals.ts', 'app/page-scripts/**', 'app/brenn-core/pages/page-hooks.ts', '**/*test*'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'MemberExpression[object.name="window"][property.name!="event"]',
          message:
            'Global names are doors for rules and page scripts (app/globals.ts); import what you need.',
        },
      ],
    },
  },
  {
    files: ['form/*/**/*.ts'],
    // A review may show what other rooms have on their pages.
    ignores: ['form/define/**', 'form/tables/**', 'form/**/review.ts'],
    rules: { '@typescript-eslint/no-restricted-imports': ['error', { patterns: [face] }] },
  },
  {
    files: ['form/**/*.ts'],
    ignores: ['form/define/**'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...loops.map((selector) => ({ selector, message: 'form/ holds declarations, not loops.' })),
      ],
    },
  },
);
