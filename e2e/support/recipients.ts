import { expect, type Locator } from '@playwright/test';

/** The stores step of any wizard as a test drives it. */
export class Recipients {
  readonly view: Locator;
  readonly badges: Locator;
  /** "12 lojas selecionadas" */
  readonly count: Locator;
  readonly search: Locator;

  /** `place` is `app.top` or `app.dialog`. */
  constructor(place: Locator) {
    this.view = place.locator('pm-recipients');
    this.badges = this.view.getByRole('list').getByRole('button');
    this.count = this.view.locator('pm-recipient-list').getByRole('status').first();
    this.search = this.view.getByRole('textbox');
  }

  badge(group: string): Locator {
    return this.badges.filter({ has: this.view.page().getByText(group, { exact: true }) });
  }

  /** The head and the stores of a chosen group, as a list or as a table. */
  section(group: string): Locator {
    return this.view.getByRole('group', { name: group, exact: true });
  }

  /** A store's checkbox or switch. */
  store(name: string): Locator {
    const role = (kind: 'checkbox' | 'switch') => this.view.getByRole(kind, { name, exact: true });
    return role('checkbox').or(role('switch'));
  }

  /** Chooses groups in turn, and waits until the page can be used again. */
  async choose(...groups: string[]): Promise<void> {
    for (const group of groups) {
      await this.badge(group).click();
      await expect(this.badge(group)).toHaveAttribute('aria-pressed', 'true');
      await expect(this.view.page().locator('ion-loading')).toHaveCount(0);
    }
  }
}
