// Lets Vitest run the app's unit tests without a build of the app. `ng test` runs them too, but it first
// builds the whole app, which takes longer than the tests.
import { constructorParametersDownlevelTransform } from '@angular/compiler-cli/private/tooling';
import { readFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import ts from 'typescript';
import type { Plugin } from 'vitest/config';

const OPTIONS: ts.CompilerOptions = {
  target: ts.ScriptTarget.ES2022,
  module: ts.ModuleKind.ESNext,
  experimentalDecorators: true,
  inlineSourceMap: true,
  inlineSources: true,
  // Each file is compiled by itself, which takes milliseconds. `npm run types` checks the types.
  noLib: true,
  noResolve: true,
};

/** Imports each function of date-fns by its own path. Loading all of them takes longer than most tests. */
const importSingly = (code: string) =>
  code.replace(/import \{([^}]+)\} from 'date-fns';/g, (_, names: string) =>
    names.replace(/(\w+),?/g, "import { $1 } from 'date-fns/$1';"),
  );

/** Puts a component's template into its code, and leaves out its styles, which no unit test needs. */
const inlineTemplate = (code: string, folder: string) =>
  code
    .replace(/templateUrl: '(.+?)'/, (_, path: string) => {
      return `template: ${JSON.stringify(readFileSync(resolve(folder, path), 'utf8'))}`;
    })
    .replace(/styleUrl: '.+?',?/, '');

/**
 * Describes a class's inputs and constructor in its code, as Angular's own build does. Without that, the
 * class can't be compiled when a test first shows it.
 */
function describeInputs(code: string, path: string): string {
  const file = ts.createSourceFile(path, code, ts.ScriptTarget.ES2022, true);
  const host = ts.createCompilerHost(OPTIONS);
  host.getSourceFile = (name) => (name === path ? file : undefined);
  const program = ts.createProgram([path], OPTIONS, host);
  let compiled = '';
  const before = [constructorParametersDownlevelTransform(program)];
  program.emit(file, (_, text) => (compiled = text), undefined, false, { before });
  return compiled;
}

export function angular(): Plugin {
  return {
    name: 'angular',
    enforce: 'pre',
    transform(source, path) {
      if (!path.endsWith('.ts')) return;
      const code = importSingly(source);
      if (!/^@(Component|Directive)\(/m.test(code)) return code;
      return describeInputs(inlineTemplate(code, dirname(path)), path);
    },
  };
}
