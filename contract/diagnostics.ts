export interface DiagnosticsEndpoints {
  /** How a launch went. The answer has no body. */
  '/v1/client-diagnostics': { post: { body: object; answer: never } };
}
