/*
 * Uploads a chat medium and turns the server's answer into the address that a message can hold.
 * `store` builds the request, sends it through `upload` and picks the address out.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import type { AttachUpload, PendingMedium, StoredAttach } from '@/interfaces/chat/attach-upload';

/** The chat's media lie on the server: its database holds only their addresses. */
@Injectable({ providedIn: 'root' })
export class ChatsFilesService {
  private readonly http = inject(HttpService);

  upload(file: AttachUpload): Promise<ApiResponse<StoredAttach>> {
    return this.http.post('/chat/attach', file);
  }

  /** Uploads it and gives its address. */
  async store({ type, data, extension, name }: PendingMedium): Promise<string> {
    const answer = await this.upload({
      ...(type === 'image' && { duration: 0 }),
      resource: data,
      resourceExtension: extension,
      resourceName: name,
      resourceSize: 0,
    });
    // An audio's address is under `url`, that of other types under `image`.
    const address = recordOf(answer)[type === 'audio' ? 'url' : 'image'];
    // Fails here rather than let a message without an address be written.
    if (!address) throw new Error('The server has not told where it keeps the file');
    return address;
  }
}
