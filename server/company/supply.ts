/** What everyone who makes records needs. */
export interface Supply {
  /** One that nothing else in this world has. */
  readonly nextId: () => number;
  /** The address of a stored file: "photos/window-1.jpg". */
  readonly file: (path: string) => string;
}
