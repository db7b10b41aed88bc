// `npm run dev` names the port at which it has started the local server.
const target = `http://127.0.0.1:${process.env['SERVER_PORT']}`;

export default {
  '/api': { target },
  '/files': { target },
  '/.ws': { target, ws: true },
  '/identitytoolkit.googleapis.com': { target },
  '/securetoken.googleapis.com': { target },
};
