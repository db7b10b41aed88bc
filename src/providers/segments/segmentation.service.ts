import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';

/** The server's operations on the company's tree of segments, and on what is tagged with them. */
@Injectable({ providedIn: 'root' })
export class SegmentationService {
  private readonly http = inject(HttpService);

  /** The ids of the segments with which a manual is tagged. */
  listSegmentationManual(idManual: number): Promise<readonly number[]> {
    return this.http.get('/segmentations_manuals', { ids_manual: idManual });
  }

  /** Adds to the tags that the manual has. */
  saveSegmentationManual(manualIds: number, segmentationIds: readonly number[]): Promise<unknown> {
    return this.http.post('/segmentations_manuals', {
      ids_manual: manualIds,
      ids_segmentation: segmentationIds,
    });
  }

  deleteSegmentationManual(manualIds: number, segmentationIds: readonly number[]): Promise<unknown> {
    return this.http.delete('/segmentations_manuals', {
      ids_manual: manualIds,
      ids_segmentation: segmentationIds,
    });
  }
}
