/**
 * Labels one switch and explains both of its positions.
 */
export const whatsOnSwitch = {
  label: 'Show in What’s on',
  shown: 'People looking for something to do can find it there.',
  hidden: 'It is not in What’s on. Your public pages can still show it.',
};
