// The local server of `npm run dev`, which starts anew when a file of it changes.
import { startServer } from '../server/server.ts';

const { PORT, SERVER_PORT } = process.env;
await startServer({ port: Number(SERVER_PORT), publicAddress: `http://localhost:${PORT}` });
