import { computed, inject, Injectable, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { RolesEnum } from '@/Enums/roles.enum';
import { ServerSession } from '@/http-service/server-session';
import type { Permission } from '@/interfaces/account/permission';
import type { Company, CompanyModule, Language, User } from '@/interfaces/account/user';
import { StorageService } from '@/providers/storage/storage.service';
import type { Rights } from './rights';

/** In the company's place while the server has not answered a choice: nobody knows then for which one it answers. */
const OPEN_CHOICE = 0;

/** The signed-in user, their company, language and rights: right at once, and followed by whoever shows them. */
@Injectable({ providedIn: 'root' })
export class SessionService implements Rights {
  private readonly storage = inject(StorageService);
  private readonly translate = inject(TranslateService);
  private readonly serverSession = inject(ServerSession);

  private readonly current = signal<User | null>(null);
  private readonly photo = signal<string | null>(null);
  private readonly chosenCompany = signal<Company | null>(null);
  private readonly modules = signal<readonly CompanyModule[]>([]);
  private readonly permissions = signal<readonly Permission[]>([]);
  private loads = 0;
  private loading = Promise.resolve();

  readonly user = this.current.asReadonly();
  readonly avatar = this.photo.asReadonly();
  readonly roleParent = computed(() => this.current()?.roleParent ?? null);
  readonly isSupplier = computed(() => this.current()?.isSupplier ?? false);
  /** The company in which the user works: the one chosen among sub-companies, or else their own. */
  readonly company = computed(() => this.chosenCompany() ?? this.current()?.company ?? null);
  readonly moduleCodes = computed(() => this.modules().map(({ code }) => code));
  readonly companyName = computed(() => this.company()?.nm_company ?? null);
  /** False from a choice of company until the server has taken one, in every window. */
  readonly knowsCompany = computed(() => this.company()?.id !== OPEN_CHOICE);
  /** The first two words of the user's name. */
  readonly name = computed(() => this.current()?.userName?.split(' ').slice(0, 2).join(' ') ?? null);

  readonly isStore = computed(() => this.roleParent() === RolesEnum.LOJA);
  readonly isSuperAdm = computed(() => this.roleParent() === RolesEnum.SUPERADM);

  readonly canChangeCompany = computed(
    () => this.isSuperAdm() && Boolean(this.current()?.company?.has_sub_companies),
  );

  /** Reads what the device keeps of the session; called at the start, after a sign-in and a company choice. */
  load(): Promise<void> {
    return (this.loading = this.read(++this.loads));
  }

  /** Completes when no `load` is under way. */
  whenLoaded(): Promise<void> {
    return this.loading;
  }

  /** Gives the test, for when an answer comes, of whether the session of this moment still goes on. */
  watch(): () => boolean {
    const token = this.current()?.token;
    return () => this.current()?.token === token;
  }

  /** Takes what the server has accepted of the user, and keeps it on the device. */
  async updateUser(changes: Partial<User>): Promise<void> {
    const user = this.current();
    if (!user) return;
    const changed = { ...user, ...changes };
    this.current.set(changed);
    await this.storage.setUser(changed);
  }

  /** Takes the company that the server has accepted, and keeps it on the device. The rest of it comes with `load`. */
  changeCompany(company: Company): Promise<void> {
    this.chosenCompany.set(company);
    return this.storage.setCompany(company);
  }

  /** Before the server is asked for another one. */
  leaveCompany(): Promise<void> {
    return this.changeCompany({ ...this.company()!, id: OPEN_CHOICE });
  }

  /** Takes what the user holds now, and keeps it on the device. */
  setPermissions(names: readonly Permission[]): Promise<void> {
    this.permissions.set(names);
    return this.storage.setPermissions(names);
  }

  async reloadPhoto(): Promise<void> {
    this.photo.set(await this.storage.getPhoto());
  }

  /** Leaves nothing of the user to see; a load under way is dropped. */
  clear(): void {
    this.loads++;
    this.serverSession.token = null;
    this.current.set(null);
    this.photo.set(null);
    this.chosenCompany.set(null);
    this.modules.set([]);
    this.permissions.set([]);
  }

  hasRole(...roles: readonly RolesEnum[]): boolean {
    return roles.some((role) => role === this.roleParent());
  }

  hasPermission(name: Permission): boolean {
    return this.permissions().includes(name);
  }

  moduleActive(code: CompanyModule['code']): boolean {
    return this.moduleCodes().includes(code);
  }

  /** In which the user reads the application, and gets its e-mails. */
  language(): Language {
    return this.translate.getFallbackLang() as Language;
  }

  /** Before a change of language that the server has to accept first. */
  async fetchTexts(language: Language): Promise<void> {
    await firstValueFrom(this.translate.reloadLang(language));
  }

  /** For the whole application; completes when the texts are there. Without them nothing changes. */
  async useLanguage(language: Language): Promise<void> {
    await firstValueFrom(this.translate.use(language));
    this.translate.setFallbackLang(language);
    void import('@/util/dates/dates').then(({ dayjs }) => dayjs.locale(language));
  }

  private async read(load: number): Promise<void> {
    const [user, photo, company, modules, permissions] = await Promise.all([
      this.storage.getUser(),
      this.storage.getPhoto(),
      this.storage.getCompany(),
      this.storage.getModules(),
      this.storage.getPermissions(),
    ]);
    if (load !== this.loads) return;
    if (!user) return this.clear();
    this.serverSession.token = user.token;
    this.current.set(user);
    this.photo.set(photo);
    this.chosenCompany.set(company);
    this.modules.set(modules ?? []);
    this.permissions.set(permissions ?? []);
    this.useLanguage(user.language ?? 'pt-br').catch((error: unknown) => console.debug(error));
  }
}
