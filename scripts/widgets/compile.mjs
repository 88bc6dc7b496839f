import { createCompilerHost, formatDiagnostics, performCompilation, readConfiguration } from '@angular/compiler-cli';
import { extname, relative, resolve } from 'node:path';

/**
 * Compiles widget sources ahead of time, in memory.
 * Gives the scripts by their source path, and the names that the app's own shared packages export.
 */
export function compile(entries, root, packages) {
  const widgets = resolve(root, 'src/widgets');
  const { options } = readConfiguration(resolve(root, 'tsconfig.widgets.json'));
  const host = createCompilerHost({ options });
  const readFile = host.readFile.bind(host);
  // The app's own styles come with the app; only their place in the type check matters here.
  host.readResource = path => (extname(path) === '.scss' ? '' : readFile(path));

  const scripts = new Map();
  host.writeFile = (_path, text, _mark, _error, [source] = []) => scripts.set(resolve(source.fileName), text);
  const emitCallback = ({ program, targetSourceFile, writeFile, customTransformers }) =>
    resolve(targetSourceFile.fileName).startsWith(widgets)
      ? program.emit(targetSourceFile, writeFile, undefined, false, customTransformers)
      : { emitSkipped: true, diagnostics: [], emittedFiles: [] };

  const rootNames = [...entries, ...Object.keys(packages).map(folder => resolve(root, folder, 'index.ts'))];
  const { diagnostics, program } = performCompilation({ rootNames, options, host, emitCallback });
  const errors = diagnostics.filter(({ category }) => category === 1);
  if (errors.length) throw new Error(formatDiagnostics(errors, host));

  const ts = program.getTsProgram();
  const checker = ts.getTypeChecker();
  const exported = Object.fromEntries(
    Object.entries(packages).map(([folder, name]) => {
      const symbol = checker.getSymbolAtLocation(ts.getSourceFile(resolve(root, folder, 'index.ts')));
      return [name, new Set(symbol ? checker.getExportsOfModule(symbol).map(({ name }) => name) : [])];
    }),
  );
  return { scripts, exported, sourceOf: path => relative(root, path) };
}
