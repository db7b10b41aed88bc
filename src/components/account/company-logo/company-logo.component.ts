import { Component, computed, inject } from '@angular/core';
import { SessionService } from '@/providers/session/session.service';

/** For a phone's title bar: the logo of a company that has colours of its own, otherwise the application's. */
@Component({
  selector: 'pm-company-logo',
  template: `
    @if (branded(); as company) {
      <img class="own" [src]="company.logo_app" [alt]="company.nm_company" />
    } @else {
      <img src="assets/imgs/logo-white.svg" alt="Pelomar" />
    }
  `,
  styleUrl: './company-logo.component.scss',
})
export class CompanyLogoComponent {
  private readonly user = inject(SessionService).user;

  protected readonly branded = computed(() => {
    const company = this.user()?.company;
    return company?.color_back_app && company.color_text_app && company.logo_app ? company : null;
  });
}
