import { Injectable } from '@angular/core';
import { delMany, get, keys, set } from 'idb-keyval';
import type { Permission } from '@/interfaces/account/permission';
import type { Company, CompanyModule, User } from '@/interfaces/account/user';
import { openDatabase } from './database';
import {
  KEYS_GENERAL,
  KEYS_MESSAGE_TOP,
  KEYS_PREFERENCES,
  KEYS_TIPS,
  KEYS_USER,
  SURVIVES_LOGOUT,
} from './storage-keys';

/** What the sign-in form finds filled in the next time. */
interface SavedCredentials {
  readonly email: string;
}

/**
 * The one door to the device's persistent store, which keeps the session, hints and preferences.
 * A user is signed in exactly while `getUser` gives one. What the device cannot keep (its memory is full,
 * or its browser forbids it) lasts until the application is closed.
 */
@Injectable({ providedIn: 'root' })
export class StorageService {
  private readonly database = openDatabase();
  private readonly unkept = new Map<string, unknown>();
  private otherWindows?: BroadcastChannel;

  getUser = () => this.get<User>(KEYS_USER.CURRENT_USER);
  setUser = (user: User) => this.set(KEYS_USER.CURRENT_USER, user);

  getPhoto = () => this.get<string>(KEYS_USER.CURRENT_PHOTO);
  setPhoto = (address: string | null) => this.set(KEYS_USER.CURRENT_PHOTO, address);

  getModules = () => this.get<readonly CompanyModule[]>(KEYS_USER.CURRENT_MODULES);
  setModules = (modules: readonly CompanyModule[]) => this.set(KEYS_USER.CURRENT_MODULES, modules);

  getToken = () => this.get<string>(KEYS_USER.CURRENT_USER_TOKEN);
  /** Completes a session. */
  setToken = (token: string) =>
    this.set(KEYS_USER.CURRENT_USER_TOKEN, token).then(() => this.tellOtherWindows());

  getPermissions = () => this.get<readonly Permission[]>(KEYS_USER.CURRENT_PERMISSIONS);
  setPermissions = (names: readonly Permission[]) => this.set(KEYS_USER.CURRENT_PERMISSIONS, names);

  /** The company chosen among sub-companies; it takes precedence over the user's own. */
  getCompany = () => this.get<Company>(KEYS_USER.CURRENT_COMPANY);
  setCompany = (company: Company) =>
    this.set(KEYS_USER.CURRENT_COMPANY, company).then(() => this.tellOtherWindows());

  /** The id of the user whose session the server has ended, until somebody signs out. */
  getExpiredUser = () => this.get<number>(KEYS_GENERAL.EXPIRED_USER);
  setExpiredUser = (id: number | null) => this.set(KEYS_GENERAL.EXPIRED_USER, id);

  getCurrentPageIsInitial = () => this.get<boolean>(KEYS_GENERAL.CURRENT_PAGE_IS_INITIAL);
  setCurrentPageIsInitial = (isInitial: boolean) => this.set(KEYS_GENERAL.CURRENT_PAGE_IS_INITIAL, isInitial);

  getExitAlertCount = () => this.get<number>(KEYS_GENERAL.EXIT_ALERT_COUNT);
  setExitAlertCount = (count: number) => this.set(KEYS_GENERAL.EXIT_ALERT_COUNT, count);

  getDoNotShowApprovalConfirmation = () => this.get<string>(KEYS_GENERAL.DO_NOT_SHOW_APPROVAL_CONFIRMATION);
  setDoNotShowApprovalConfirmation = () => this.set(KEYS_GENERAL.DO_NOT_SHOW_APPROVAL_CONFIRMATION, 'true');

  getShowClue = (name: keyof typeof KEYS_TIPS) => this.get<boolean>(KEYS_TIPS[name]);
  setShowClue = (name: keyof typeof KEYS_TIPS, show: boolean) => this.set(KEYS_TIPS[name], show);

  getMessageOnTop = (name: keyof typeof KEYS_MESSAGE_TOP) => this.get<boolean>(KEYS_MESSAGE_TOP[name]);
  setMessageOnTop = (name: keyof typeof KEYS_MESSAGE_TOP, show: boolean) =>
    this.set(KEYS_MESSAGE_TOP[name], show);

  getPreferences = (name: keyof typeof KEYS_PREFERENCES) => this.get<string>(KEYS_PREFERENCES[name]);
  setPreferences = (name: keyof typeof KEYS_PREFERENCES, value: string) =>
    this.set(KEYS_PREFERENCES[name], value);

  /** Only the e-mail is kept; a password that an earlier version stored is dropped when it is found. */
  async getCredentialsInStorage(): Promise<SavedCredentials | null> {
    const saved = await this.get<SavedCredentials>(KEYS_GENERAL.CREDENTIALS_SAVED);
    if (saved && 'password' in saved) await this.setCredentialsInStorage(saved);
    return saved && { email: saved.email };
  }

  setCredentialsInStorage({ email }: SavedCredentials): Promise<void> {
    return this.set(KEYS_GENERAL.CREDENTIALS_SAVED, { email });
  }

  /** For keys that a part of the application keeps for itself; a sign-out removes those too. */
  async get<T>(key: string): Promise<T | null> {
    if (this.unkept.has(key)) return this.unkept.get(key) as T;
    return (await get<T>(key, this.database).catch(() => null)) ?? null;
  }

  async set(key: string, value: unknown): Promise<void> {
    try {
      await set(key, value, this.database);
      this.unkept.delete(key);
    } catch (error) {
      console.warn(`The device does not keep "${key}"`, error);
      this.unkept.set(key, value);
    }
  }

  async remove(...removed: string[]): Promise<void> {
    for (const key of removed) this.unkept.delete(key);
    await delMany(removed, this.database).catch((error: unknown) => console.warn(error));
  }

  /** The clean-up of a sign-out: everything goes but `SURVIVES_LOGOUT`. */
  async clearAndSaveCredentials(): Promise<void> {
    const stored = await keys<string>(this.database).catch(() => []);
    await this.remove(...[...stored, ...this.unkept.keys()].filter((key) => !SURVIVES_LOGOUT.includes(key)));
    // Whose session the server has ended signs in again, and finds the other windows as they were.
    if (!(await this.getExpiredUser())) this.tellOtherWindows();
  }

  /** `react` is called when another window has signed somebody in or out, or has left a company or entered one. */
  watchOtherWindows(react: () => void): void {
    this.otherWindows = new BroadcastChannel('session');
    this.otherWindows.onmessage = react;
  }

  private tellOtherWindows(): void {
    this.otherWindows?.postMessage(null);
  }
}
