import type { InputSignalWithTransform, Type } from '@angular/core';
import type { PAGES } from '@/app/pages';
import type { UnbuiltPage } from '@/app/unbuilt/unbuilt.page';
import type { DialogRef } from './dialog-ref';

/** The class name of a page, dialog or popover, by which it is opened. */
export type PageName = keyof typeof PAGES;

/** Brings the code of a page. */
export type PageImport = () => Promise<Type<unknown>>;

type PageOf<Name extends PageName> = InstanceType<Awaited<ReturnType<(typeof PAGES)[Name]>>>;

/** The parameters that a page takes: its signal inputs. One that is not built yet takes any. */
export type PageParams<Name extends PageName> =
  PageOf<Name> extends UnbuiltPage ? Record<string, unknown> : InputsOf<PageOf<Name>>;

// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Input<Value> = InputSignalWithTransform<any, Value>;

/** The signal inputs of a component as the record that its opener gives. */
export type InputsOf<Page> = {
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  [Key in keyof Page as Page[Key] extends Input<any> ? Key : never]?: Page[Key] extends Input<infer Value>
    ? Value
    : never;
};

/** What a dialog closes with; nothing when it was left without an answer. */
export type DialogResult<Name extends PageName> =
  PageOf<Name> extends UnbuiltPage
    ? // eslint-disable-next-line @typescript-eslint/no-explicit-any
      any
    : PageOf<Name> extends { readonly dialog: DialogRef<infer Result> }
      ? Result | undefined
      : undefined;
