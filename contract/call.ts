import type { RefusalCode } from './refusals';

/** One method of an endpoint, as the files of this folder write it down. */
export interface Call {
  query?: object;
  headers?: object;
  body?: unknown;
  answer: unknown;
}

/** The answer is a file: ask for its bytes or its text with `parseAs`. */
export type FileAnswer = never;

/** The names in braces of a path: `/v1/groups/{groupId}` names `groupId`. */
export type NamesIn<P extends string> = P extends `${string}{${infer Name}}${infer Rest}`
  ? Name | NamesIn<Rest>
  : never;

/** What the platform says when it refuses a call. */
export interface ApiErrorBody {
  code?: RefusalCode;
  message?: string | string[];
  errors?: FieldProblem[];
  [field: string]: unknown;
}

export interface FieldProblem {
  path?: (string | number)[];
  code?: string;
  message?: string;
  expected?: string;
  origin?: string;
  maximum?: number;
  minimum?: number;
}
