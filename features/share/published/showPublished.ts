import { create } from 'zustand';

/** Something that a creator has just published, as links spell it. */
export interface PublishedShareRequest {
  slug: string;
  id: string;
  /** The one group that may open it: nobody else is given its link. */
  groupId?: string | null;
  /** The group whose chat tells of it already. */
  postedIn?: string | null;
  /** Only some members may open it, whichever group they are in: it is told in groups alone. */
  membersOnly?: boolean;
}

export const usePublished = create<{ pending: PublishedShareRequest | null }>(() => ({ pending: null }));

/** Offers to spread what was just published. Nobody needs to wait for it. */
export const showPublished = (pending: PublishedShareRequest) => usePublished.setState({ pending });
export const endPublished = () => usePublished.setState({ pending: null });
