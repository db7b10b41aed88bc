import type {
  InputOptionsWithoutTransform,
  InputOptionsWithTransform,
  InputSignal,
  InputSignalWithTransform,
  ModelOptions,
  ModelSignal,
} from '@angular/core';

/**
 * Angular gives `input(false)` and `input.required<boolean>()` the same type. The overloads below put this mark
 * on the first, so that the compiler knows which parameters of a page its opener may leave out.
 */
export interface HasDefault {
  readonly hasDefault?: true;
}

/* eslint-disable @typescript-eslint/prefer-function-type -- only an interface adds to Angular's own */
declare module '@angular/core' {
  interface InputFunction {
    <T>(initialValue: T, options?: InputOptionsWithoutTransform<T>): InputSignal<T> & HasDefault;
    <T, Given>(
      initialValue: T,
      options: InputOptionsWithTransform<T, Given>,
    ): InputSignalWithTransform<T, Given> & HasDefault;
  }

  interface ModelFunction {
    <T>(initialValue: T, options?: ModelOptions): ModelSignal<T> & HasDefault;
  }
}
