import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import type { AttachUpload, StoredAttach } from '@/interfaces/chat/attach-upload';

/** The chat's media lie on the server: its database holds only their addresses. */
@Injectable({ providedIn: 'root' })
export class ChatsFilesService {
  private readonly http = inject(HttpService);

  upload(file: AttachUpload): Promise<ApiResponse<StoredAttach>> {
    return this.http.post('/chat/attach', file);
  }
}
