export const courses = {
  certNoneBody: (course: string | null | undefined) =>
    `Finish every lesson${course ? ` of ${course}` : ''} and your certificate shows here, ready to share.`,
};
