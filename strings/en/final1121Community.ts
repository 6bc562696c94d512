export const final1121Community = {
  lessonsWord: (count: number): string => (count === 1 ? 'lesson' : 'lessons'),
  studentsWord: (count: number): string => (count === 1 ? 'student' : 'students'),
  ofVideo: 'of video',
};
