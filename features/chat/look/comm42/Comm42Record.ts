type Action = () => void;

/** What a new group without posts shows. */
export interface Comm42Record {
  title?: string;
  subPart?: string;
  onBack?: Action;
  onHeaderMore?: Action;
  /** What the group is about, in three parts, and a fact. */
  m?: string;
  m2?: string;
  m3?: string;
  m4?: string;
  onHeaderPlus?: Action;
  onHeaderMic?: Action;
}
