/*
 * Starts the server on localhost and lists the sample accounts to sign in with. If starting fails,
 * it prints the reason and exits with code 1.
 */
import { createServer } from './server';
import { PASSWORD, sampleAccounts } from './seed/accounts';

/**
 * An empty PORT also gives 4300, because `||` skips empty text.
 */
const port = Number(process.env['PORT'] || 4300);

try {
  const address = await createServer({ appDir: process.env['APP_DIR'] }).listen({ port, host: 'localhost' });
  console.log(`Tallivo Care runs at ${address.replace(/127\.0\.0\.1|\[::1\]/, 'localhost')}`);
  console.log(`Sign in as one of these, with the password ${PASSWORD}`);
  for (const { identity } of sampleAccounts(new Date())) {
    console.log(`  ${identity.username.padEnd(28)}${identity.firstName} ${identity.lastName}`);
  }
} catch (error) {
  const taken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
  console.error(taken ? `Port ${port} is taken. Choose another one with PORT=…` : error);
  process.exit(1);
}
