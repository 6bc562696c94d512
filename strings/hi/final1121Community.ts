import type { final1121Community as en } from '../en/final1121Community';
import type { HindiOf } from '../HindiOf';

export const final1121Community: HindiOf<typeof en> = {
  lessonsWord: () => 'लेसन',
  studentsWord: () => 'छात्र',
  ofVideo: 'वीडियो',
};
