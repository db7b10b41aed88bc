// Tells the compiler the names of the pages.
import type {} from '@/app/pages';
import 'fake-indexeddb/auto';

// The stores' time zone, whatever the machine's.
vi.stubEnv('TZ', 'America/Sao_Paulo');

// A busy machine is slow, not wrong.
vi.setConfig({ testTimeout: 30_000 });
