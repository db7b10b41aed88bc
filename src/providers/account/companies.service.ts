/*
 * Fetches the companies below a given one and tells the server which was chosen. Nothing is kept
 * here: a caller that needs the choice on the device must store it.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type { Company } from '@/interfaces/account/user';

/** The sub-companies among which a super administrator chooses. */
@Injectable({ providedIn: 'root' })
export class CompaniesService {
  private readonly http = inject(HttpService);

  getSubCompanies(companyId: number): Promise<ApiResponse<readonly Company[]>> {
    return this.http.get(path`/companies/subCompanies/${companyId}`);
  }

  selectCompany(companyId: number): Promise<unknown> {
    return this.http.post('/companies/select', { companyId });
  }
}
