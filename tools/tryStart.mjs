// Runs `npm start` on a free port, and asks for the page and for the client's sources.
import { spawn } from 'node:child_process';

const PARTS = [
  ['/', 'text/html'],
  ['/src/main.ts', 'text/javascript'],
];

const started = spawn('npm', ['start', '--', '--port', '0'], {
  detached: true,
  stdio: ['ignore', 'pipe', 'inherit'],
});
try {
  const address = await new Promise((found, fail) => {
    started.stdout.on('data', (text) => {
      const [place] = /http:\S+/.exec(text) ?? [];
      if (place) found(place);
    });
    started.on('exit', () => fail(new Error('npm start has ended by itself')));
  });
  for (const [path, type] of PARTS) {
    const { status, headers } = await fetch(address + path);
    const answer = `${status} ${headers.get('content-type')}`;
    if (!answer.startsWith(`200 ${type}`)) throw new Error(`npm start answers ${path} with ${answer}`);
  }
  console.log('npm start serves the client');
} finally {
  // together with all that it has started
  if (started.exitCode === null) process.kill(-started.pid);
}
