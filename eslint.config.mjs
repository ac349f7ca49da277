import js from '@eslint/js';
import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import { importX } from 'eslint-plugin-import-x';
import { existsSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import typescript from 'typescript-eslint';

const src = join(import.meta.dirname, 'src');

/** Finds our own files, also behind `@services/` and `@components/`, so that the cycle check sees them. */
const ownFiles = {
  interfaceVersion: 3,
  resolve(specifier, from) {
    const base = /^@(services|components)\//.test(specifier)
      ? join(src, specifier.slice(1))
      : resolve(dirname(from), specifier);
    const path = base.endsWith('.ts') ? base : `${base}.ts`;
    return existsSync(path) ? { found: true, path } : { found: false };
  },
};

/** Imports go one way: app → pages → components → services. */
const forbidImports = (...patterns) => ({
  'no-restricted-imports': [
    'error',
    {
      paths: [
        {
          name: '@ionic/angular',
          message: 'Import the one piece ("@ionic/angular/ion-content"), or it loads with the sign-in.',
        },
      ],
      patterns,
    },
  ],
});
const upwards = { regex: '(^|/)(app|pages)/|\\.page$', message: 'Open screens by name, through Navigation.' };
const components = { regex: '^(@|(\\.\\./)+)components/', message: 'Services know no components.' };
const admin = { regex: '(^|/)admin/', message: 'The field app loads nothing of the administrator build.' };

/** The folders of services, from the ground up. Each may import only from those before it. */
const services = [
  'values',
  'events',
  'settings',
  'device',
  'requests',
  'session',
  'views',
  'feedback',
  'writes',
  'files',
  'navigation',
  'maps',
  'records',
  'openers',
  'design-platform',
  'admin',
];
const servicesAbove = (folder) => ({
  regex: `^(@services/|(\\.\\./)+)(${services.slice(services.indexOf(folder) + 1).join('|')})/`,
  message: 'Services know only those below them: see the list in eslint.config.mjs.',
});

export default defineConfig(
  globalIgnores(['dist', '.angular', 'android', 'ios', 'test-results', 'public', 'e2e/scratch']),
  {
    files: ['**/*.ts'],
    extends: [
      js.configs.recommended,
      typescript.configs.recommendedTypeChecked,
      typescript.configs.stylistic,
    ],
    languageOptions: { parserOptions: { projectService: true } },
    plugins: { 'import-x': importX },
    settings: {
      'import-x/resolver-next': [ownFiles],
      'import-x/extensions': ['.ts'],
      'import-x/parsers': { '@typescript-eslint/parser': ['.ts'] },
    },
    rules: {
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'import-x/no-cycle': 'error',
      'import-x/order': [
        'error',
        {
          groups: [
            ['builtin', 'external', 'internal', 'unknown'],
            ['parent', 'sibling', 'index'],
          ],
          'newlines-between': 'never',
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: forbidImports(),
  },
  {
    files: ['src/pages/field/**/*.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'CallExpression[callee.property.name="moveOnTo"]:not(:has(> Property[key.name="takesAlong"]) *)',
          message:
            "The step's `takesAlong` names the drafts that it sends: others are asked about. `undefined` if it takes no lead away.",
        },
      ],
    },
  },
  { files: ['src/{pages,components}/**/*.ts'], rules: forbidImports(upwards, admin) },
  { files: ['src/{pages,components}/admin/**/*.ts'], rules: forbidImports(upwards) },
  ...services.map((folder) => ({
    files: [`src/services/${folder}/**/*.ts`],
    rules: forbidImports(upwards, components, ...(folder === 'admin' ? [] : [admin, servicesAbove(folder)])),
  })),
  {
    files: ['src/*/**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          // The parts are joined into one line, since a selector with a line feed in it matches nothing.
          selector: [
            ':matches(Interpolation, Conditional, Binary[operation=/^([+]|[|]{2}|[?]{2})$/])',
            'PropertyRead[name=/_(DATE|AT)(_FORMATT?ED)?$/]',
          ].join(' > '),
          message: 'Services spell dates in many ways: show them with the `day` or the `moment` pipe.',
        },
        {
          selector: 'TextAttribute[name="type"][value="number"]',
          message:
            'The mouse wheel changes such an input. Use `appAmount`, `appDigitsOnly` or an `inputmode`.',
        },
      ],
      '@angular-eslint/template/elements-content': [
        'error',
        { allowList: ['appIconButton', 'appStepRow', 'appMiscOrderCard'] },
      ],
      // It doesn't see a control inside `@if` or a component. The browser tests find controls by label.
      '@angular-eslint/template/label-has-associated-control': 'off',
    },
  },
);
