import type { Page } from '@playwright/test';

/** What the page's scripts hold on to, in kB. */
export async function usedMemory(page: Page): Promise<number> {
  return (await heapUsage(page)).usedSize / 1000;
}

/** The same with the contents of files, which the browser keeps beside the scripts' own memory. */
export async function usedMemoryWithContents(page: Page): Promise<number> {
  const { usedSize, backingStorageSize } = await heapUsage(page);
  return (usedSize + backingStorageSize) / 1000;
}

/** How many canvases are alive, in the page or outside it. Their pixels are no part of `usedMemory`. */
export async function liveCanvases(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { result } = await session.send('Runtime.evaluate', { expression: 'HTMLCanvasElement.prototype' });
  const { objects } = await session.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
  const count = await session.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: 'function () { return this.length }',
  });
  await session.detach();
  return count.result.value;
}

/** How many event listeners are alive, those of elements that have left the page included. */
export async function liveListeners(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { jsEventListeners } = await session.send('Memory.getDOMCounters');
  await session.detach();
  return jsEventListeners;
}

async function heapUsage(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const usage = await session.send('Runtime.getHeapUsage');
  await session.detach();
  return usage;
}
