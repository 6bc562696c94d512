/**
 * What may arrive only once, though phones and browsers repeat a call whose connection broke. What people say comes back
 * with its key, to its writer alone.
 */
export interface Keyed {
  /** The temporary id of the row that stands for it until it is stored. The platform takes each key of a writer once. */
  clientKey?: string;
}
