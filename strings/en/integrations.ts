export const integrations = {
  noPlans:
    'No app that sells your plans elsewhere is connected yet. Once one is, you choose here what each plan opens.',
};
