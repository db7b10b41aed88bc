/*
 * Drives the dictation service without a recogniser: the device's functions are spied on in each
 * test, notices are caught by two mocks, and texts come back as their keys. Fake timers let a test
 * pass the 400 ms warm-up at once.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { deviceSpeech } from '@/util/device/device-speech';
import { NoticeService } from '@/util/notice/notice.service';
import { SpeechRecognitionService } from './speech-recognition.service';

const showFeedback = vi.fn();
const feedbackByKey = vi.fn();
let speech: SpeechRecognitionService;

beforeEach(() => {
  // The mock lives as long as the file, so calls of an earlier test would spoil the counts.
  showFeedback.mockReset();
  vi.useFakeTimers();
  TestBed.configureTestingModule({
    providers: [
      { provide: NoticeService, useValue: { showFeedback, feedbackByKey } },
      { provide: TranslateService, useValue: { instant: (key: string) => key } },
    ],
  });
  speech = TestBed.inject(SpeechRecognitionService);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('says when the user can speak and gives the most likely reading', async () => {
  const heard = Promise.withResolvers<string[]>();
  vi.spyOn(deviceSpeech, 'listen').mockReturnValue(heard.promise);
  const text = speech.startListening();
  // The recogniser has not answered yet, so the one notice here can only be the invitation.
  await vi.advanceTimersByTimeAsync(400);
  expect(showFeedback).toHaveBeenCalledOnce();
  heard.resolve(['falta o cartaz', 'falta o cartão']);
  await expect(text).resolves.toBe('falta o cartaz');
  expect(feedbackByKey).toHaveBeenCalledExactlyOnceWith(
    'common.success',
    'common.proofread_your_text',
    'success',
  );
});

it.each([
  ['has failed', () => Promise.reject(new Error('no network'))],
  ['has understood nothing', () => Promise.resolve([])],
])('does not invite to speak once the recogniser %s', async (_, listen) => {
  vi.spyOn(deviceSpeech, 'listen').mockImplementation(listen);
  await expect(speech.startListening()).rejects.toThrow();
  // Were the warm-up timer still running after the failure, it would add a second notice here.
  await vi.advanceTimersByTimeAsync(400);
  expect(showFeedback).toHaveBeenCalledExactlyOnceWith('Ops!', 'common.try_again', 'error');
});

it('does not wait for the answer to its request for the permission', async () => {
  vi.spyOn(deviceSpeech, 'isAllowed').mockResolvedValue(false);
  // This promise never settles, so a service that awaited the answer would hang the test.
  const ask = vi.spyOn(deviceSpeech, 'askForPermission').mockReturnValue(new Promise(() => undefined));
  await expect(speech.hasPermission()).resolves.toBe(true);
  expect(ask).toHaveBeenCalledOnce();
});
