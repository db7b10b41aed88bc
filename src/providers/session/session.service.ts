import { computed, inject, Injectable, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { RolesEnum } from '@/Enums/roles.enum';
import type { Company, CompanyModule, Language, User } from '@/interfaces/account/user';
import { StorageService } from '@/providers/storage/storage.service';

/** The permission list may still be on its way from the server when the header loads. */
const PERMISSIONS_DELAY = 2000;

/** What the root view shows of the signed-in user: header, language, and what the menu may offer. */
@Injectable({ providedIn: 'root' })
export class SessionService {
  private readonly storage = inject(StorageService);
  private readonly translate = inject(TranslateService);

  private readonly current = signal<User | null>(null);
  private readonly photo = signal<string | null>(null);
  private readonly chosenCompany = signal<Company | null>(null);
  private readonly modules = signal<readonly CompanyModule[]>([]);
  private readonly permissions = signal<readonly string[]>([]);
  private loads = 0;

  readonly user = this.current.asReadonly();
  readonly avatar = this.photo.asReadonly();
  readonly roleParent = computed(() => this.current()?.roleParent ?? null);
  readonly isSupplier = computed(() => this.current()?.isSupplier ?? false);
  readonly companyName = computed(
    () => this.chosenCompany()?.nm_company ?? this.current()?.company?.nm_company ?? null,
  );
  /** The first two words of the user's name. */
  readonly name = computed(() => this.current()?.userName?.split(' ').slice(0, 2).join(' ') ?? null);

  readonly isStore = computed(() => this.roleParent() === RolesEnum.LOJA);
  readonly isAdm = computed(() => this.roleParent() === RolesEnum.ADM);
  readonly isSuperAdm = computed(() => this.roleParent() === RolesEnum.SUPERADM);
  readonly isAprovador = computed(() => this.roleParent() === RolesEnum.APROVADOR);

  readonly canChangeCompany = computed(
    () => this.isSuperAdm() && Boolean(this.current()?.company?.has_sub_companies),
  );

  /** Reads what the device keeps of the session; called at the start, after a sign-in and a company choice. */
  async load(): Promise<void> {
    const load = ++this.loads;
    const user = await this.storage.getUser();
    if (load !== this.loads) return;
    this.current.set(user);
    if (!user) return;
    this.useLanguage(user.language ?? 'pt-br').catch((error: unknown) => console.debug(error));
    const [photo, company, modules] = await Promise.all([
      this.storage.getPhoto(),
      this.storage.getCompany(),
      this.storage.getModules(),
    ]);
    if (load !== this.loads) return;
    this.photo.set(photo);
    this.chosenCompany.set(company);
    this.modules.set(modules ?? []);
    setTimeout(async () => {
      const permissions = await this.storage.getPermissions();
      if (load === this.loads && permissions) this.permissions.set(permissions);
    }, PERMISSIONS_DELAY);
  }

  async reloadPhoto(): Promise<void> {
    this.photo.set(await this.storage.getPhoto());
  }

  /** Leaves nothing of the user to see; a load under way is dropped. */
  clear(): void {
    this.loads++;
    this.current.set(null);
    this.photo.set(null);
    this.chosenCompany.set(null);
    this.modules.set([]);
    this.permissions.set([]);
  }

  hasPermission(name: string): boolean {
    return this.permissions().includes(name);
  }

  moduleActive(code: CompanyModule['code']): boolean {
    return this.modules().some((module) => module.code === code);
  }

  /** In which the user reads the application, and gets its e-mails. */
  language(): Language {
    return this.translate.getFallbackLang() as Language;
  }

  /** For the whole application; completes when the texts are there. Without them nothing changes. */
  async useLanguage(language: Language): Promise<void> {
    await firstValueFrom(this.translate.use(language));
    this.translate.setFallbackLang(language);
    void import('@/util/dates/dates').then(({ dayjs }) => dayjs.locale(language));
  }
}
