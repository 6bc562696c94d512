/** Whether an app outside may have buyers' data. */
export interface BuyerDataShare {
  /** A kind of integration; "google_sheets_names" for the names in the sheet. */
  app: string;
  on: boolean;
  /** Only while the app is connected. */
  available: boolean;
}

/** A move of members from somewhere else. */
export interface MemberImport {
  id: string;
  /** Where they come from: "telegram", "whatsapp" … */
  source: string;
  groupId: string | null;
  /** The code of the link that they join by. */
  code: string;
  startedAt: string;
  /** Set once the creator has ended the move: nobody is reminded any more. */
  closedAt: string | null;
  /** How many came through the link, and how many were expected. */
  joined: number;
  expected: number | null;
  /** Members of the uploaded list who are here. */
  matched: number;
  reminders: { at: string; sent: boolean }[];
}

export interface AdministrationEndpoints {
  '/v1/communities/{communityId}/integrations/buyer-data': { get: { answer: { apps: BuyerDataShare[] } } };
  /** Newest first. */
  '/v1/communities/{communityId}/imports': { get: { answer: { imports: MemberImport[] } } };
}
