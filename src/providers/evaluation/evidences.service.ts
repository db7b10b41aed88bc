import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';

/** The photos with which stores answer the tasks of a manual. */
@Injectable({ providedIn: 'root' })
export class EvidencesService {
  private readonly http = inject(HttpService);

  /** Marks a photo as a favourite, or takes the mark away. */
  favoriteEvidence(evidenceId: number | string): Promise<unknown> {
    return this.http.put(path`/evidences/${evidenceId}/favorite`, {});
  }
}
