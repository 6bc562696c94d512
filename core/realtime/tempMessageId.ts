let count = 0;

/** The id of a message that is on its way; no id of the server begins like it. */
export const tempMessageId = () => `sending-${Date.now()}-${++count}`;

export const isTempId = (id: string) => id.startsWith('sending-');
