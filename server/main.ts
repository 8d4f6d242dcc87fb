import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buildServer } from './app';
import { INDIA } from './days';

const people = `  9000000200  Asha, with a full life plan         9000000100  Meera, her coach
  9000000201  Kiran, whose plan is still empty    9000000202  Isha, with the indigo edition
  9000000205  Grace, who weighs in pounds         9000000206  Kavya, whose watch counts her steps
  9000000207  Devi, who tracks her cycle          9100000403  Charu, who comes through a partner
  9000000302  Hema, who has put her account on hold
  9000000203, ...404, 403, 409, 422, 400, 500, 503, 508 and 418 each get another first page.`;

async function start() {
  // The demo people's past was lived there, wherever this machine stands.
  process.env.TZ = INDIA;
  const port = Number(process.env.PORT ?? 4100);
  const appFolder = process.env.APP_FOLDER ?? join(__dirname, '..', 'dist');
  const allowedOrigins = process.env.ALLOWED_ORIGINS?.split(',');
  const sessionFile = join(tmpdir(), `tavo-fit-sessions-${port}.json`);
  const app = await buildServer({ appFolder, allowedOrigins, sessionFile, print: (line) => console.log(line) });
  await app.listen({ port, host: process.env.HOST ?? 'localhost' });
  console.log(`
Tavo.fit is at http://localhost:${port}

Sign in with the mobile number of a demo person; the code appears here.
${people}
`);
}

start().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
});
