export const homeChats = {
  newPostsTitle: 'From your creators',
  eventsTitle: 'Coming up',
  timeUp: 'Time’s up',
  minutesLeft: (count: number) => `${count} min left`,
  hoursLeft: (count: number) => (count === 1 ? '1 hour left' : `${count} hours left`),
};
