import type { KitIconName } from '@/kit/icons/kitIcons';

/** One row of "how it works". */
export interface V8Way {
  icon: KitIconName;
  text: string;
  end?: string | null;
}

/** Where the reader stands: booked, waiting, not booked. */
export interface V8Standing {
  on: boolean;
  text: string;
}

export interface V8Facts {
  how: V8Way[];
  proof: string | null;
  state: V8Standing | null;
  /** For whoever chooses the card's action. */
  owned: boolean;
}
