import { expect, type Locator } from '@playwright/test';
import type { StoredUser } from '../../server/company/account/users.ts';
import { chatsOf } from '../../server/company/chat/chats.ts';
import { Conversation, type Said } from '../../server/company/chat/conversation.ts';
import type { LocalServer } from '../../server/server.ts';
import { findUser } from '../../server/world.ts';
import type { App } from './test.ts';

/** The chat's database as a test sees it. Users are named by their sample logins. */
export class Chats {
  private readonly server: LocalServer;

  constructor(server: LocalServer) {
    this.server = server;
  }

  get companyPath(): string {
    return `/companies/${this.server.world.networks[0].company.id}`;
  }

  get all(): Conversation[] {
    const database = chatsOf(this.server.world);
    const path = `${this.companyPath}/chats`;
    return database.children(path).map(([key]) => new Conversation(database, `${path}/${key}`));
  }

  user(login: string): StoredUser {
    return findUser(this.server.world, `${login}@pelomar.example`)!;
  }

  group(name: string): Conversation {
    return this.all.find(({ data }) => data.name === name)!;
  }

  between(...logins: [string, string]): Conversation {
    const ids = logins.map((login) => String(this.user(login).id));
    return this.all.find(
      ({ data }) => data.type === 'private' && ids.every((id) => data.members.includes(id)),
    )!;
  }

  /** A group where it has a name. Its first member wrote "1", "2" and so on a minute ago, which all have read. */
  create(
    logins: readonly string[],
    { name, messages = 0 }: { name?: string; messages?: number } = {},
  ): Conversation {
    const members = logins.map((login) => this.user(login));
    // A client that connects slowly takes the time for a little earlier, and so would sort its messages before new ones.
    const sendDate = new Date(Date.now() - 60_000).toISOString();
    const history = Array.from({ length: messages }, (_, place) => ({
      by: members[0],
      body: `${place + 1}`,
      sendDate,
    }));
    return Conversation.found(chatsOf(this.server.world), { members, name, history });
  }

  say(conversation: Conversation, login: string, body: string, extras: Omit<Said, 'by'> = {}): void {
    conversation.add({ by: this.user(login), body, ...extras });
  }
}

/** Drives the list of conversations. */
export class ChatList {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get rows(): Locator {
    return this.app.top.getByRole('listitem');
  }

  row(name: string): Locator {
    return this.rows.filter({ has: this.app.page.getByText(name, { exact: true }) });
  }

  /** From the home. */
  async open(): Promise<void> {
    await this.app.top.getByRole('button', { name: /^Chat/ }).click();
    await this.app.top.getByRole('button', { name: 'Nova conversa' }).waitFor();
  }

  async openConversation(name: string): Promise<void> {
    await this.row(name).getByRole('button').click();
  }
}

/** Drives the conversation that is on top. */
export class ChatWindow {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get bubbles(): Locator {
    return this.app.top.locator('pm-message-chat');
  }

  /** The messages' texts. */
  get bodies(): Locator {
    return this.bubbles.locator('.body');
  }

  get box(): Locator {
    return this.app.top.getByRole('textbox', { name: 'Mensagem' });
  }

  button(name: string | RegExp): Locator {
    return this.app.top.getByRole('button', { name });
  }

  /** The last one with this text. */
  bubble(text: string): Locator {
    return this.bubbles.filter({ has: this.app.page.locator('.body', { hasText: text }) }).last();
  }

  /** From the home; it ends when the header names the conversation. */
  async open(name: string): Promise<void> {
    const list = new ChatList(this.app);
    await list.open();
    await list.openConversation(name);
    await this.button(`Perfil ${name}`).waitFor();
  }

  async send(text: string): Promise<void> {
    await this.box.fill(text);
    await this.button('Enviar').click();
    await expect(this.box).toHaveValue('');
  }

  /** By a right click, which stands for a held finger. */
  async act(text: string, action: 'Responder' | 'Encaminhar'): Promise<void> {
    await this.bubble(text).locator('.body').click({ button: 'right' });
    await this.button(action).click();
  }
}
