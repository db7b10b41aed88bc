import { inject, Injectable } from '@angular/core';
import type { ChatUser, UserChat } from '@/interfaces/chat/chat';
import { SessionService } from '@/providers/session/session.service';
import type { Cancel } from './realtime-client';
import { RealtimeService } from './realtime.service';

/** What the chat's database keeps for each user. */
@Injectable({ providedIn: 'root' })
export class UsersService {
  private readonly realtime = inject(RealtimeService);
  private readonly session = inject(SessionService);

  /** Null for a user without a company, who has no chat. */
  me(): ChatUser | null {
    const user = this.session.user();
    if (!user?.company) return null;
    const { id, userName, company } = user;
    const companyPath = this.realtime.getCompanyPath(company.id);
    const myPath = this.getMyPath(companyPath, id);
    return { id: String(id), userName, companyId: company.id, companyPath, myPath };
  }

  getMyPath(companyPath: string, myId: number | string): string {
    return `${companyPath}/users/${myId}`;
  }

  /** Calls back at once and after every change, until it is cancelled. */
  countTotalNoReadMessages(
    companyId: number,
    myId: number | string,
    callback: (total: number) => void,
  ): Cancel {
    const myPath = this.getMyPath(this.realtime.getCompanyPath(companyId), myId);
    return this.realtime.onValue<UserChat>(`${myPath}/chats`, (chats) =>
      callback(chats.reduce((total, { noReadCount = 0 }) => total + noReadCount, 0)),
    );
  }
}
