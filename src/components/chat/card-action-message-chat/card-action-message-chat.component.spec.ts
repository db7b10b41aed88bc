/*
 * Checks which clicks the card reports, with both outputs written to one list so that their order
 * shows too.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { CardActionMessageChatComponent } from './card-action-message-chat.component';

it('asks to be closed by a click elsewhere, and only while it is open', () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const card = TestBed.createComponent(CardActionMessageChatComponent);
  const told: string[] = [];
  card.componentInstance.close.subscribe(() => told.push('close'));
  card.componentInstance.actionClick.subscribe((action) => told.push(action));
  card.detectChanges();
  document.body.click();

  card.componentRef.setInput('open', true);
  card.detectChanges();
  // This click reaches the document as well, but its path holds the card, so no "close" follows
  // until the body is clicked.
  card.nativeElement.querySelector('icon-reply').click();
  document.body.click();
  expect(told).toEqual(['reply', 'close']);
});
