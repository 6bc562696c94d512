/** What people say, as it is sent, and as its writer alone gets it back. */
export interface Keyed {
  /** The temporary id of the row that stands for it until it is stored. The platform takes each key of a writer once. */
  clientKey?: string;
}
