import { spawn } from 'node:child_process';

/** Runs a command. Its output shows at once, or with `quiet` only when it fails. */
export function run(command, args, { quiet = false, env = {} } = {}) {
  return new Promise((done, failed) => {
    const child = spawn(command, args, {
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
      env: { ...process.env, ...env },
    });
    let output = '';
    child.stdout?.on('data', text => (output += text));
    child.stderr?.on('data', text => (output += text));
    child.on('error', failed);
    child.on('close', code =>
      code === 0 ? done(output) : failed(new Error(`${output}\n${[command, ...args].join(' ')} failed (${code}).`)),
    );
  });
}
