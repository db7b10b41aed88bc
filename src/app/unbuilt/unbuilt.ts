/** In the registry, what loads for a name whose page does not exist yet. */
export const unbuilt = () => import('./unbuilt.page');
