export const whatsOnSwitch = {
  label: 'Show in What’s on',
  shown: 'People looking for something to do can find it there.',
  hidden: 'It is found only in your community.',
};
