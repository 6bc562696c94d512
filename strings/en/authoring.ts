export const authoring = { status: { draft: 'Draft', published: 'Published', archived: 'Archived' } };
