/*
 * Wording for the person who picks up chats: who waits, what is billed, requests left, and the
 * answers a member gave beforehand.
 */
import { reportsManage } from './reportsManage';
import { consultRates } from './consultRates';

/**
 * On a shared key reportsManage wins over consultRates, and the keys written below win over both.
 */
export const consultManage = {
  ...consultRates,
  ...reportsManage,
  waitingLine: (minutes: number) => `Waiting for ${minutes} min`,
  accept: 'Pick up',
  inChatLine: (minutes: number) => `In a chat · ${minutes} min billed`,
  open: 'Open',
  leftLine: (time: string) => `Left a request at ${time}`,
  // Used in place of leftLine when the time alone would not tell which day is meant.
  leftLineDay: (date: string, time: string) => `Left a request on ${date}, ${time}`,
  reply: 'Reply',
  answersOf: (name: string) => `What ${name} told you`,
  bornWord: 'Born',
  questionWord: 'Asks',
  noAnswers: 'No answers came with this chat.',
  whatShared: (name: string) => `What ${name} shared`,
  sharedLogged: 'Shared in private, for you and your team.',
};
