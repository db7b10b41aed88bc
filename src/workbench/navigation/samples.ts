import type { Area } from '@/util/navigation/page-registry';

/** What the workbench adds to the application's registry. */
export const SAMPLES = {
  SamplePage: { load: () => import('./sample.page') },
  SampleDialog: { load: () => import('./sample.dialog') },
} satisfies Area;

declare module '@/util/navigation/page-types' {
  interface Registry {
    readonly workbench: typeof SAMPLES;
  }
}
