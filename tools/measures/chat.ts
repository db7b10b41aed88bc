/*
 * Measures a chat on a phone screen in two ways: which server listeners stay behind once a
 * conversation is left, and what a new message costs the page's processor with few or many
 * messages loaded. The server gets a short and a long conversation before the app opens. The cost
 * in the short one sets the limit for the long one, so the measure judges growth and not the speed
 * of the machine.
 */
import type { Conversation } from '../../server/company/chat/conversation.ts';
import { ChatList, Chats, ChatWindow } from '../../e2e/support/chat.ts';
import { type App, PHONE } from '../../e2e/support/test.ts';
import type { Bench } from './support/bench.ts';
import { median } from './support/median.ts';

const FEW = 20;
const MANY = 1000;
const ARRIVALS = 15;
const OPENINGS = 50;
/** Milliseconds after which the page has done all that a new message makes it do, its scrolling included. */
const AFTERMATH = 700;

export default async function measureChat(bench: Bench): Promise<void> {
  const app = await bench.newWindow({ ...PHONE, reducedMotion: 'reduce' });
  const chats = new Chats(app.server);
  const list = new ChatList(app);
  const chat = new ChatWindow(app);
  const short = chats.create(['diretor', 'loja'], { name: 'Curta', messages: FEW });
  // One short of the total, since the reply that follows makes it 1000.
  const long = chats.create(['diretor', 'loja'], { name: 'Longa', messages: MANY - 1 });
  chats.say(long, 'diretor', 'Desde o início', { replyTo: long.messages[0] });
  await app.open('loja');
  await list.open();

  // Counted with the list already open, so that what the list itself listens to is not taken for a
  // leftover.
  const listeners = app.server.realtime.listenedTo.length;
  for (let round = 0; round < OPENINGS; round++) {
    await list.openConversation('Curta');
    await chat.bubbles.first().waitFor();
    await chat.button('Voltar').click();
    await list.row('Curta').waitFor();
  }
  const left = app.server.realtime.listenedTo.length - listeners;
  bench.report(`Left by ${OPENINGS} openings of a conversation`, left, 'listeners', { atMost: 0 });

  await list.openConversation('Curta');
  await chat.bubbles.nth(FEW - 1).waitFor();
  const withFew = await costOfMessage(app, short);
  await chat.button('Voltar').click();
  await list.openConversation('Longa');
  // The quote points to the very first message, so following it makes the page load the whole
  // conversation back to its start.
  await chat.bubbles.locator('.quote').click();
  await chat.bubbles.nth(MANY - 1).waitFor({ timeout: 120_000 });
  const withMany = await costOfMessage(app, long);
  bench.report(`A new message with ${FEW} loaded`, withFew * 1000, 'µs');
  bench.report(`A new message with ${MANY} loaded`, withMany * 1000, 'µs', {
    atMost: Math.round(2 * withFew * 1000),
  });
}

/** The median of the processor time, in milliseconds, that the page spends on a message: script, layout and paint. */
async function costOfMessage({ page, server }: App, conversation: Conversation): Promise<number> {
  const chats = new Chats(server);
  const session = await page.context().newCDPSession(page);
  // Thread ticks count processor time, not time on the clock, so the idle wait after a message
  // adds nothing.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const busyTime = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;
  };
  const costs: number[] = [];
  for (let number = 0; number < ARRIVALS; number++) {
    // The order matters: the watch must be set before the message is sent, or the change could
    // pass unseen and the wait would not end.
    const before = await busyTime();
    // Not a locator: its search through all bubbles would count as the page's work.
    const watch = await page.evaluateHandle(watchForChange);
    chats.say(conversation, 'diretor', `Novidade ${number}`);
    await watch.evaluate(({ change }) => change);
    await page.waitForTimeout(AFTERMATH);
    costs.push((await busyTime()) - before);
  }
  await session.detach();
  return median(costs);
}

/** Runs in the browser. */
function watchForChange(): { change: Promise<void> } {
  const change = new Promise<void>((resolve) => {
    const observer = new MutationObserver(() => {
      observer.disconnect();
      resolve();
    });
    observer.observe(document.querySelector('page-chatting')!, { childList: true, subtree: true });
  });
  // Wrapped in an object because evaluateHandle would wait for a bare promise, and the message is
  // sent only after it returns.
  return { change };
}
