import type { Planned } from '@/util/navigation/page-types';

/** In the registry, what loads for a name whose page does not exist yet. */
export const unbuilt = () => import('./unbuilt.page');

/** The same, with the parameters and the result that the page will have, so that its openers are held to them. */
export function planned<Params = Record<string, never>, Result = undefined>() {
  return unbuilt as () => Promise<Planned<Params, Result>>;
}
