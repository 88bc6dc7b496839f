import { isPlainObject } from 'es-toolkit';

// Types for the requests that a widget's configuration describes.

export enum ApiMethod {
  get = 'GET',
  post = 'POST',
  put = 'PUT',
  patch = 'PATCH',
  delete = 'DELETE',
}

export enum RequestConfigType {
  simple = 'simple',
  advanced = 'advanced',
}

export enum RestContentType {
  formData = 'multipart/form-data',
  json = 'application/json',
}

export enum ScriptLanguage {
  jsonata = 'jsonata',
}

export enum FormDataFieldType {
  string = 'string',
  binary = 'binary',
}

export enum FormDataBinaryTransform {
  none = 'none',
}

export interface ScriptedExpression {
  language: ScriptLanguage;
  value: string;
}

export type RequestExpression = string | ScriptedExpression;

export interface StringField {
  type: FormDataFieldType.string;
}

export interface BinaryField {
  type: FormDataFieldType.binary;
  name: string;
}

export interface MultipartRequest {
  contentType: RestContentType.formData;
  formData: unknown;
}

/** Whether a record has all these members, be they empty or not. */
function has<K extends string>(value: unknown, ...names: K[]): value is Record<K, unknown> {
  return isPlainObject(value) && names.every(name => name in value);
}

export function isScriptedExpression(value: unknown): value is ScriptedExpression {
  return has(value, 'language', 'value');
}

export function isExpression(value: unknown): value is RequestExpression {
  return typeof value === 'string' || isScriptedExpression(value);
}

export function isStringField(value: unknown): value is StringField {
  return has(value, 'type') && value.type === FormDataFieldType.string;
}

export function isBinaryField(value: unknown): value is BinaryField {
  return has(value, 'type', 'name') && value.type === FormDataFieldType.binary;
}

export function isMultipartRequest(value: unknown): value is MultipartRequest {
  return has(value, 'contentType', 'formData') && value.contentType === RestContentType.formData;
}
