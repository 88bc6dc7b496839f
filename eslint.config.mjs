import angular from 'angular-eslint';
import tseslint from 'typescript-eslint';
import { imports } from './scripts/house.mjs';

export default tseslint.config(
  { ignores: ['dist/', '.cache/', '.angular/', 'test-results/', 'android/', 'ios/'] },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.recommended, ...tseslint.configs.stylistic],
    rules: {
      '@typescript-eslint/consistent-type-definitions': 'off',
      '@typescript-eslint/no-empty-function': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    files: ['src/**/*.ts', 'gallery/**/*.ts'],
    extends: [...angular.configs.tsRecommended],
    plugins: { house: { rules: { imports } } },
    processor: angular.processInlineTemplates,
    rules: {
      'house/imports': 'error',
      // Screens are declared in modules, and outputs carry the names that callers know.
      '@angular-eslint/prefer-standalone': 'off',
      '@angular-eslint/no-output-native': 'off',
      '@angular-eslint/no-output-on-prefix': 'off',
      '@angular-eslint/no-input-rename': 'off',
      '@angular-eslint/no-output-rename': 'off',
      // An heir may offer as an input what its base class keeps.
      '@angular-eslint/no-inputs-metadata-property': 'off',
    },
  },
  {
    files: ['src/**/*.ts'],
    ignores: ['src/widgets/**', 'src/app/widget-loading/whole/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        { name: '@ionic/angular', message: 'Its single entry points keep the rest of the kit out of the first load.' },
        { name: '@ionic/angular/modal-controller', message: 'Inject SheetController of ~/ui/core: the app provides no other.' },
      ],
    },
  },
  {
    files: ['src/**/*.html'],
    extends: [...angular.configs.templateRecommended],
    rules: {
      '@angular-eslint/template/eqeqeq': ['error', { allowNullOrUndefined: true }],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'BoundEvent[handler.ast.operation="&&"]',
          message: 'A listener that gives false cancels the event, and links and boxes inside stay dead. Write `a ? b() : null`.',
        },
      ],
    },
  },
);
