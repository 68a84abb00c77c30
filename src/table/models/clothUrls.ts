// Vite cannot look for libraries through a file that has both JSX and `import.meta.glob`: so these have their own.

/** The textures of the cloths, by code minus 4101. */
export const clothUrls = Object.values(
  import.meta.glob<string>('../../generated/art/cloth-*.webp', {
    query: '?url',
    import: 'default',
    eager: true,
  }),
);

/** The pictures of the table with each of them. */
export const tableUrls = Object.values(
  import.meta.glob<string>('./pictures/*.webp', { query: '?url', import: 'default', eager: true }),
);
