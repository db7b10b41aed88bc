import type { InputSignalWithTransform, Type } from '@angular/core';
import type { DialogRef } from './dialog-ref';
import type { HasDefault } from './input-defaults';

/** An application declares its registry as a member of this, so the navigation imports no page. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface Registry {}

type Registries = Registry[keyof Registry];

type NamesIn<Entries> = Entries extends object ? keyof Entries & string : never;

/** The class name of a page, dialog or popover, by which it is opened. */
export type PageName = NamesIn<Registries>;

type EntryIn<Entries, Name> = Entries extends object ? Entries[Name & keyof Entries] : never;

type FileOf<Name> = EntryIn<Registries, Name> extends { load: () => Promise<infer File> } ? File : never;

type PageOf<Name extends PageName> = FileOf<Name> extends Record<Name, Type<infer Page>> ? Page : never;

/** The parameters that a page takes: its signal inputs. */
export type PageParams<Name extends PageName> = Name extends PageName ? InputsOf<PageOf<Name>> : never;

type NoParams = Record<string, never>;

/** What follows a name in a call that opens it: the parameters may be left out only where none is required. */
export type OpeningArguments<Name extends PageName, Rest extends unknown[] = []> =
  NoParams extends PageParams<Name>
    ? [params?: PageParams<Name>, ...Rest]
    : [params: PageParams<Name>, ...Rest];

// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Input<Value = any> = InputSignalWithTransform<any, Value>;

type ValueOf<Field> = Field extends Input<infer Value> ? Value : never;

type InputNames<Page> = { [Key in keyof Page]: Page[Key] extends Input ? Key : never }[keyof Page];

/** Those with neither a default nor room for `undefined`. */
type RequiredNames<Page> = {
  [Key in InputNames<Page>]: keyof HasDefault extends keyof Page[Key]
    ? never
    : undefined extends ValueOf<Page[Key]>
      ? never
      : Key;
}[InputNames<Page>];

/** The signal inputs of a component as the record that its opener gives. */
export type InputsOf<Page> = [InputNames<Page>] extends [never]
  ? NoParams
  : { [Key in InputNames<Page>]?: ValueOf<Page[Key]> } & { [Key in RequiredNames<Page>]: ValueOf<Page[Key]> };

/** What a dialog closes with; nothing when it was left without an answer. */
export type DialogResult<Name extends PageName> =
  PageOf<Name> extends { readonly dialog: DialogRef<infer Result> } ? Result | undefined : undefined;

/** Each entry's file exports the class of its name, and a page with a required input says `needsRecord`. */
export type SoundEntries<Names extends PageName> = {
  [Name in Names]: {
    load: () => Promise<Record<Name, Type<unknown>>>;
  } & (Name extends `${string}Page`
    ? NoParams extends PageParams<Name>
      ? unknown
      : { needsRecord: true }
    : unknown);
};
