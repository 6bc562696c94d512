import type { PushPayload } from './PushPayload';

type Fields = Record<string, unknown>;

const fieldsOf = (value: unknown): Fields | null =>
  typeof value === 'object' && value !== null ? (value as Fields) : null;

/** The data of a notification that has arrived; nothing for the answer to a tap. */
export function pushDataOf(notification: unknown): PushPayload | null {
  const received = fieldsOf(notification);
  if (!received || 'actionIdentifier' in received) return null;
  const data = fieldsOf(received.data);
  if (!data) return null;
  const text = data.dataString ?? data.body;
  if (typeof text !== 'string') return 'preview' in data ? data : null;
  try {
    return fieldsOf(JSON.parse(text));
  } catch {
    return null;
  }
}

/** What a notification that the phone hands over says, in either of its forms. */
export const payloadOf = (data: unknown) => pushDataOf({ data }) ?? fieldsOf(data);
