/*
 * Sets the lint rules in layers: a file takes the settings of each block whose patterns it
 * matches, and a later block wins where two set the same rule. TypeScript anywhere gets the
 * general, type-aware rules, which need the project named in `parserOptions`; code under `src`
 * adds the Angular rules and the two local ones. The processor hands templates written inside
 * components on as HTML, so the block for `.html` files checks them too.
 */
import eslint from '@eslint/js';
import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import tseslint from 'typescript-eslint';
import { ionicImportRule } from './tools/ionic-import-rule.js';
import { layersRule } from './tools/layers-rule.js';

/**
 * The block for specs must stay after the one for `src`: `src/a.spec.ts` matches both, gets
 * `pelomar/layers` as an error and then has it turned off, while `pelomar/ionic-import` stays on.
 * A later `no-restricted-syntax` replaces the whole list of selectors instead of adding to it. In
 * a component, `count = 0` is reported, while `private count = 0` and `readonly count = signal(0)`
 * pass.
 */
export default defineConfig([
  globalIgnores(['dist', 'node_modules', '.angular', 'test-results', 'playwright-report', 'android', 'ios']),
  {
    files: ['**/*.ts'],
    extends: [eslint.configs.recommended, tseslint.configs.recommended, tseslint.configs.stylistic],
    languageOptions: {
      parserOptions: { project: 'tsconfig.lint.json', tsconfigRootDir: import.meta.dirname },
    },
    rules: {
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    plugins: { pelomar: { rules: { 'ionic-import': ionicImportRule, layers: layersRule } } },
    rules: {
      'pelomar/ionic-import': 'error',
      'pelomar/layers': 'error',
      // Outputs are named as the pages that place a component know them: onClick, onChange, onClose.
      '@angular-eslint/no-output-on-prefix': 'off',
      '@angular-eslint/no-output-native': 'off',
      // Pages, dialogs and popovers are named by their kind; the registry opens them by that name.
      '@angular-eslint/component-class-suffix': 'off',
      '@angular-eslint/directive-class-suffix': 'off',
      'no-restricted-syntax': [
        'error',
        {
          selector:
            "ClassDeclaration:has(Decorator[expression.callee.name='Component']) > ClassBody > PropertyDefinition[readonly!=true][accessibility!='private']",
          message: 'What a template reads is a readonly signal.',
        },
        {
          selector: 'MemberExpression[property.name=/^bypassSecurityTrust/]',
          message: 'Markup passes the cleaner, addresses the address check: see src/util/markup.',
        },
      ],
    },
  },
  {
    // A test may join what it tries together.
    files: ['src/**/*.spec.ts', 'src/test-setup.ts'],
    rules: { 'pelomar/layers': 'off' },
  },
  {
    files: ['src/**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            "Element:has(> BoundAttribute[name='innerHTML'][value.ast.name!='translate']):not(:has(> TextAttribute[name='class'][value=/pm-markup/]))",
          message: 'The class pm-markup keeps markup that came with a text inside its box.',
        },
        {
          selector: "Element[name='iframe']:not(:has(> TextAttribute[name='sandbox']))",
          message: 'Another page is shown in a sandbox: place pm-embedded-page.',
        },
      ],
    },
  },
]);
