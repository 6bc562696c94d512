/** A tracked invite link of a community. */
export interface InviteLink {
  id: string;
  /** Where the link is meant to be posted. */
  channel: string | null;
  label: string | null;
  /** It leads into a group or to an item, never both. */
  groupId: string | null;
  item: { slug: string; id: string } | null;
  /** Without it the address is "/j/" and the code on the web host. */
  url: string | null;
  code: string;
  revokedAt: string | null;
  forImport: boolean;
  opens: number;
  /** How many joined through it. */
  uses: number;
  /** How many bought the item through it. */
  bought: number;
  maxUses: number | null;
  expiresAt: string | null;
  /** Goes out with the link when the team shares it. */
  message: string | null;
}

export type NewInviteLink = Partial<
  Pick<InviteLink, 'channel' | 'label' | 'groupId' | 'item' | 'message' | 'maxUses' | 'expiresAt'>
>;

export interface LinkEndpoints {
  /** Newest first, those that work no more included. */
  '/v1/communities/{communityId}/links': {
    get: { answer: InviteLink[] };
    post: { body: NewInviteLink; answer: InviteLink };
  };
  /** A link that was turned off stays so. */
  '/v1/communities/{communityId}/links/{linkId}': {
    patch: { body: { revoked: true }; answer: InviteLink };
  };
}
