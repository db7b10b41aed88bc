/** What everyone who makes records needs. */
export interface Supply {
  /** One that this supply has not given before. */
  readonly nextId: () => number;
  /** The address of a stored file: "photos/window-1.jpg". */
  readonly file: (path: string) => string;
}

export function supplyFrom(firstId: number, serverAddress: string): Supply {
  let id = firstId;
  return { nextId: () => id++, file: (path) => `${serverAddress}/files/${path}` };
}
