import type { HueKey } from '@/contract/hue';
import type { NicheKey } from '@/contract/niche';

/** The face of a community, as its header shows it. */
export interface HeaderInfo {
  name: string;
  logoUri?: string | null;
  coverUri?: string | null;
  niche?: NicheKey | null;
  theme?: HueKey | null;
  verified?: boolean;
  /** Under the name. */
  line?: string | null;
  creator: { name: string; photoUri?: string | null };
}
