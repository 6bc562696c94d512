/** One job of the warm queue. */
export interface WarmItem {
  /** A key runs once. */
  key: string;
  kind: 'data' | 'image' | 'code';
  /** The route that the job prepares. */
  href?: string;
  run: () => unknown;
  /** Who entered it; set by the queue. */
  area?: string;
}
