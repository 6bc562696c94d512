export const enquirySent = {
  title: (name: string) => `Your enquiry went to ${name}`,
  body: 'The answer comes to the e-mail address that you gave.',
};
