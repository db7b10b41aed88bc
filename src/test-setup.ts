import 'fake-indexeddb/auto';

// The stores' time zone, whatever the machine's.
vi.stubEnv('TZ', 'America/Sao_Paulo');
