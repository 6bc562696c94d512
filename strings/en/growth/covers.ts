export const covers = {
  purpose: 'The wide picture at the top of your community.',
  photo: 'Choose a photo',
  current: 'Your cover',
  earlier: 'Earlier cover',
  styles: { saffron: 'Saffron', night: 'Night', diya: 'Diya' },
  inUse: 'In use',
  use: 'Use',
  applyNamed: (name: string) => `Use ${name}`,
  changed: 'Your community has a new cover',
};
