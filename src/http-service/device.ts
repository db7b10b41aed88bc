/** The query that the server wants with some requests, from every platform. */
export const AS_MOBILE = { device: 'mobile' } as const;
