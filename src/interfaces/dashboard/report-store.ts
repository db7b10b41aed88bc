/** The store whose report head office reads, as the list of stores hands it over. */
export interface ReportStore {
  /** Of the responsible's user, by whom the server knows which store is meant. */
  readonly id: number;
  /** The store's name. */
  readonly userName: string;
  /** What stands below a title: on the list the address, in the report the store's name. */
  readonly location?: string | null;
  readonly photo?: { readonly url?: string | null } | null;
  /** The store's name where it has none. */
  readonly address?: string | null;
  readonly responsible: {
    readonly userName: string;
    readonly email?: string | null;
    readonly phone?: string | null;
    readonly roleParentDesc: string;
  };
}
