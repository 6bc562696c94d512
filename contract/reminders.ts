/** Something that is coming, of which I want to be told. One for each kind and id. */
export interface Reminder {
  kind: string;
  targetId: string;
  communityId: string;
  createdAt: string;
}

export interface ReminderEndpoints {
  '/v1/me/reminders': { get: { answer: { requests: Reminder[] } } };
  '/v1/me/reminders/{kind}/{targetId}': { put: { answer: object }; delete: { answer: object } };
}
