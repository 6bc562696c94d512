import type { homeChats as en } from '../en/homeChats';
import type { HindiOf } from '../HindiOf';

export const homeChats: HindiOf<typeof en> = {
  newPostsTitle: 'आपके क्रिएटर की पोस्ट',
  eventsTitle: 'जल्द होने वाला है',
  timeUp: 'समय खत्म',
  minutesLeft: (count) => `${count} मिनट बाकी`,
  hoursLeft: (count) => (count === 1 ? '1 घंटा बाकी' : `${count} घंटे बाकी`),
};
