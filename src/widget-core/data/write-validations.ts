import type { AsyncValidatorFn, ValidationErrors } from '@angular/forms';
import { firstValueFrom, isObservable } from 'rxjs';
import type { CustomMethod, CustomMethodsService } from './custom-methods.service';
import type { DataManagerService } from './data-manager.service';
import { compileExpression, type Expression } from './expression';

type Validation = (value: unknown) => unknown;

/** The validators of a binding's control: JSONata rules, and methods that the page's host lends. */
export function writeValidators(
  validations: Record<string, unknown> | undefined,
  dataManager: DataManagerService,
  customMethods: CustomMethodsService | undefined,
): AsyncValidatorFn[] {
  return Object.entries(validations ?? {}).map(([name, validation]) => {
    const validate = Array.isArray(validation)
      ? madeByMethod(name, validation, customMethods)
      : typeof validation === 'string'
        ? byRule(name, validation, dataManager)
        : (value: unknown) => (customMethods?.has(name) ? customMethods.call(name, value) : null);

    return async control => {
      // Waits for a microtask, so that rules find the new value in the write model, too.
      await Promise.resolve();
      try {
        const result = validate(control.value);
        return ((isObservable(result) ? await firstValueFrom(result, { defaultValue: null }) : await result) ||
          null) as ValidationErrors | null;
      } catch (error) {
        console.error(`Invalid validation query in ${name}`, error);
        return null;
      }
    };
  });
}

function madeByMethod(name: string, args: unknown[], customMethods: CustomMethodsService | undefined): Validation {
  return value => {
    const validate = customMethods?.has(name) && customMethods.call(name, ...args);
    if (validate) return (validate as CustomMethod)(value);
    console.warn(`Validation function ${name} does not exist.`);
    return null;
  };
}

function byRule(name: string, rule: string, dataManager: DataManagerService): Validation {
  let expression: Expression;
  try {
    expression = compileExpression(rule);
  } catch (error) {
    console.error(`Invalid validation query in ${name}`, error);
    return () => null;
  }
  return value => {
    try {
      const result = expression.evaluate({ ...dataManager.combinedData$.value, value });
      return result ? { [name]: { validationError: result } } : null;
    } catch (error) {
      // Without the evaluated data: they can hold a password, which has no place in a log.
      throw Object.assign(error as object, { expression: rule });
    }
  };
}
