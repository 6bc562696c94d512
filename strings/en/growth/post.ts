export const post = {
  title: 'New post',
  types: { photo: 'Photo post', recipe: 'Recipe', itinerary: 'Itinerary' },
};
