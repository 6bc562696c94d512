export const post = {
  title: 'New post',
  types: { photo: 'Photo', recipe: 'Recipe', itinerary: 'Itinerary' },
};
