/**
 * The label for ending a chat, passed on by the consult wording.
 */
export const endChat = 'End chat';
