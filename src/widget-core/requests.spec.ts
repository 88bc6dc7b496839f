import { isBinaryField, isExpression, isMultipartRequest, isScriptedExpression, isStringField } from './requests';

it.each([
  [isScriptedExpression, { language: 'jsonata', value: '' }, true],
  [isScriptedExpression, { value: 'a' }, false],
  [isExpression, '', true],
  [isExpression, 5, false],
  [isExpression, null, false],
  [isStringField, { type: 'string' }, true],
  [isBinaryField, { type: 'binary', name: undefined }, true],
  [isBinaryField, { type: 'binary' }, false],
  [isMultipartRequest, { contentType: 'multipart/form-data', formData: null }, true],
  [isMultipartRequest, { contentType: 'application/json', formData: {} }, false],
])('%o of %j is %s', (test, value, expected) => expect(test(value)).toBe(expected));
