import { BrowserDetect } from './browser-detect';
import { stripIllegalChars } from './text';

const emptyFunctions = () => ({ names: [] as string[], excluded: { size: 0, count: 0 }, truncated: false });

const emptyData = () => ({
  functions: emptyFunctions(),
  inputs: [] as string[],
  iFrames: [] as string[],
  /** The length of each script's own text. */
  scripts: [] as number[],
  collection_status: DomDataCollection.NotStarted as number,
});

/** Tells what a page consists of: its global functions, frames, scripts and form fields. A page starts it by itself. */
export class DomDataCollection {
  static readonly Success = 0;
  static readonly Fail = 1;
  static readonly Partial = 2;
  static readonly NotStarted = 3;

  readonly config = {
    /** How deep the global scope is searched; 1 stands for its own members. */
    recursion_level: 1,
    /** "full" ignores `functionsToExclude` and `function_list_size`. */
    collection_mode: 'partial',
    functionsToExclude: [] as string[],
    /** The most characters that the collected data may take. */
    function_list_size: 1024,
    json_script: 'json.js',
  };

  dom_data = emptyData();
  private readonly excluded = new Set<string>();

  constructor(jsonScript?: string) {
    if (jsonScript) this.config.json_script = jsonScript;
    this.loadJSON();
  }

  private loadJSON(): void {
    if (globalThis.JSON) return;
    document.head.append(Object.assign(document.createElement('script'), { src: this.config.json_script }));
  }

  startInspection(): void {
    const detected = new BrowserDetect(navigator);
    detected.init();
    const hasFunctions = detected.browser !== 'Explorer';
    this.dom_data.functions = emptyFunctions();

    const steps = [() => this.inspectFrames(), () => this.inspectScripts(), () => this.inspectInputFields()];
    if (hasFunctions) steps.unshift(() => this.inspectJSFunctions());
    const failed = steps.filter(step => {
      try {
        step();
        return false;
      } catch {
        return true;
      }
    }).length;
    const { Success, Partial, Fail } = DomDataCollection;
    this.dom_data.collection_status = failed === 0 ? Success : failed < steps.length ? Partial : Fail;
    if (hasFunctions) this.handleSizeLimit();
  }

  /** Not always valid JSON: `stripIllegalChars` also removes the backslashes that escape quotes. */
  domDataAsJSON(): string {
    return stripIllegalChars(JSON.stringify(this.dom_data));
  }

  emptyDomData(): void {
    this.dom_data = emptyData();
  }

  inspectJSFunctions(): void {
    this.dom_data.functions = emptyFunctions();
    this.recursiveGetAllFunctionNamesUnderElement('', globalThis, 0);
    this.dom_data.functions.names.sort();
  }

  recursiveGetAllFunctionNamesUnderElement(prefix: string, element: object, level: number): void {
    const { names, excluded } = this.dom_data.functions;
    for (const name in element) {
      const path = prefix ? `${prefix}.${name}` : name;
      try {
        const member = (element as Record<string, unknown>)[name];
        if (typeof member === 'function') {
          if (this.functionShouldBeCollected(member, name)) names.push(path);
          else {
            excluded.count++;
            excluded.size += String(member).length;
          }
        }
        if (level + 1 < this.config.recursion_level) {
          this.recursiveGetAllFunctionNamesUnderElement(path, member as object, level + 1);
        }
      } catch (error) {
        console.error(`error counting functions: ${error}`);
      }
    }
  }

  functionShouldBeCollected(_member: unknown, name: string): boolean {
    if (this.config.collection_mode === 'full') return true;
    if (this.excluded.size === 0) this.initFunctionsToExclude();
    return !this.excluded.has(name);
  }

  initFunctionsToExclude(): void {
    this.excluded.clear();
    this.config.functionsToExclude.forEach(name => this.excluded.add(name));
  }

  /** Drops the last names until the data, by estimate, fit the limit; or everything, when even the rest is too long. */
  handleSizeLimit(): void {
    const { functions } = this.dom_data;
    functions.names.sort();
    const limit = Math.max(0, this.config.function_list_size);
    const size = JSON.stringify(this.dom_data).length;
    if (this.config.collection_mode === 'full' || size <= limit) return;

    let joined = functions.names.join(',');
    let count = functions.names.length;
    const base = size - JSON.stringify(functions.names).length + 2;
    for (let comma; (comma = joined.lastIndexOf(',')) >= 0 && count > 0 && base + comma + 2 * count > limit; count--) {
      joined = joined.slice(0, Math.max(0, comma - 1));
    }
    if (count > 1) {
      functions.names = functions.names.slice(0, count - 1);
      functions.truncated = true;
    } else {
      this.emptyDomData();
      this.dom_data.collection_status = DomDataCollection.Partial;
      this.dom_data.functions.truncated = true;
    }
  }

  inspectFrames(): void {
    this.countElements('iframe');
  }

  countElements(name: string): void {
    const elements = document.getElementsByTagName(name) as HTMLCollectionOf<HTMLIFrameElement>;
    this.dom_data.iFrames.push(...Array.from(elements, ({ src }) => String(src)));
    this.dom_data.iFrames.sort();
  }

  inspectScripts(): void {
    this.dom_data.scripts = Array.from(document.scripts, ({ text }) => text.length);
  }

  collectFields(elementName: string): void {
    const elements = document.getElementsByTagName(elementName) as HTMLCollectionOf<HTMLInputElement>;
    this.dom_data.inputs.push(...Array.from(elements, ({ name, id }) => name || id || 'NO_NAME'));
    this.dom_data.inputs.sort();
  }

  inspectInputFields(): void {
    ['input', 'textarea', 'select', 'button'].forEach(name => this.collectFields(name));
  }
}

/** The page's forms with their visible inputs. */
export function detectFields(): string {
  const forms = Array.from(document.forms, form => [
    `form=${form.getAttribute('name') ?? ''}`,
    ...Array.from(form.getElementsByTagName('input'))
      .filter(({ type }) => type !== 'hidden')
      .map(({ name }) => `input=${name}`),
  ]);
  return [`url=${location.href}`, ...forms.flat()].join('|');
}
