export const courseFlow = {
  title: 'Ready to publish?',
  publish: 'Publish course',
  noLessons: 'It has no lessons yet. Members will read that the first ones are on their way.',
  draftsStay: (count: number) =>
    count === 1 ? '1 draft lesson stays hidden.' : `${count} draft lessons stay hidden.`,
  lessonMeta: (kind: string, length: string | null, isPreview: boolean) =>
    [kind, length, isPreview && 'Free preview'].filter(Boolean).join(' · '),
};
