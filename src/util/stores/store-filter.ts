import { computed, signal } from '@angular/core';

export interface StorePlace {
  readonly state: string;
  readonly city: string;
}

/** What narrows a list of stores. An empty field narrows nothing. */
export class StoreFilter {
  readonly storeSearchKey = signal('');
  readonly ufSelected = signal('');
  readonly citySelected = signal('');
  /** The list applies this one itself, since lists differ in what a store's group is. */
  readonly selectedGroup = signal<number | null>(null);
  /** Tells a list to give up its sort too, also when no field was set. */
  readonly timesCleared = signal(0);

  /** Blanks around the key count as typed. */
  private readonly key = computed(() => {
    const key = this.storeSearchKey();
    return key.trim() && key.length >= this.shortestKey ? key : '';
  });
  readonly isInForce = computed(
    () => Boolean(this.key() || this.ufSelected() || this.citySelected()) || this.selectedGroup() !== null,
  );

  constructor(private readonly shortestKey = 1) {}

  /** The city and the group were chosen within the former state. */
  chooseState(state: string): void {
    this.ufSelected.set(state);
    this.citySelected.set('');
    this.selectedGroup.set(null);
  }

  clearFilters(): void {
    this.storeSearchKey.set('');
    this.chooseState('');
    this.timesCleared.update((times) => times + 1);
  }

  /** `texts` are those of the store in which the key is looked for. */
  admits({ state, city }: StorePlace, texts: readonly (string | null)[]): boolean {
    return (
      texts.some((text) => contains(text, this.key())) &&
      contains(state, this.ufSelected()) &&
      contains(city, this.citySelected())
    );
  }
}

function contains(text: string | null, part: string): boolean {
  return String(text ?? '')
    .toLowerCase()
    .includes(part.toLowerCase());
}
