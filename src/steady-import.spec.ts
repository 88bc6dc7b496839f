const fetched = vi.fn<(address: string, signal: AbortSignal) => Promise<Response>>();
let steadyImport: (path: string) => Promise<unknown>;

/** The address of a script that browsers can run, and that is asked for in no other test. */
let last = 0;
const newScript = (): string => `data:text/javascript,export default ${++last}`;

const unreachable = (): Promise<never> => Promise.reject(new TypeError('Failed to fetch'));
const unanswered = (_: string, signal: AbortSignal): Promise<never> =>
  new Promise((_done, fail) => signal.addEventListener('abort', () => fail(signal.reason)));

/** Tells how an import has ended, or nothing while it is under way. */
function watch(path: string): { outcome?: string } {
  const seen: { outcome?: string } = {};
  steadyImport(path).then(
    () => (seen.outcome = 'loaded'),
    (error: Error) => (seen.outcome = error.name),
  );
  return seen;
}

beforeAll(async () => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', (address: string, { signal }: RequestInit) => fetched(address, signal!));
  // Not before, since the file takes timers and `fetch` as they are when it runs.
  ({ steadyImport } = await import('./steady-import'));
});
beforeEach(() => fetched.mockReset());
afterAll(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('imports a script once it has come with all that it needs, though they need one another', async () => {
  const own = import.meta.url;
  const [first, second] = ['./first.js', './second.js'].map(path => new URL(path, own).href);
  const texts: Record<string, string> = {
    [own]: 'import{a as b}from"./first.js";import"./second.js";b(import("./later.js"));export{b as c};',
    [first]: 'import{c}from"./second.js";export{c as a};',
    [second]: 'import{a}from"./first.js";export{a as c};',
  };
  fetched.mockImplementationOnce(unreachable).mockImplementation(async address => new Response(texts[address]));
  const script = watch(own);
  await vi.advanceTimersByTimeAsync(900);
  expect(script.outcome).toBeUndefined();
  await vi.advanceTimersByTimeAsync(200);
  await vi.waitFor(() => expect(script.outcome).toBe('loaded'));
  expect(fetched.mock.calls.map(([address]) => address)).toEqual([own, own, first, second]);
});

it.each([
  { what: 'is missing', answer: async () => new Response('', { status: 404 }), seconds: 0 },
  { what: 'can’t be reached', answer: unreachable, seconds: 10 },
  { what: 'gets no answer', answer: unanswered, seconds: 10 },
  {
    what: 'is replaced by a page',
    answer: async () => new Response('<h1>Sign in to this network</h1>', { headers: { 'content-type': 'text/html' } }),
    seconds: 10,
  },
])('gives up a script that $what after $seconds s, and tries again when asked again', async ({ answer, seconds }) => {
  const address = newScript();
  fetched.mockImplementation(answer);
  const script = watch(address);
  if (seconds) await vi.advanceTimersByTimeAsync(seconds * 1000 - 100);
  expect(script.outcome).toBeUndefined();
  await vi.advanceTimersByTimeAsync(2100);
  expect(script.outcome).toBe('TypeError');

  fetched.mockImplementation(async () => new Response(''));
  const again = watch(address);
  await vi.waitFor(() => expect(again.outcome).toBe('loaded'));
});

it('waits for a script as long as any comes on, however slowly', async () => {
  const parts = new TransformStream<Uint8Array, Uint8Array>();
  const writer = parts.writable.getWriter();
  fetched.mockResolvedValueOnce(new Response(parts.readable)).mockImplementationOnce(unanswered);
  const [slow, behind] = [watch(newScript()), watch(newScript())];
  for (let part = 0; part < 4; part++) {
    void writer.write(new Uint8Array([32]));
    await vi.advanceTimersByTimeAsync(8000);
  }
  expect([slow.outcome, behind.outcome]).toEqual([undefined, undefined]);
  void writer.close();
  await vi.waitFor(() => expect(slow.outcome).toBe('loaded'));
  await vi.advanceTimersByTimeAsync(4000);
  expect(behind.outcome).toBe('TypeError');
});

it('fetches nothing on phones, whose scripts are on board', async () => {
  vi.stubGlobal('Capacitor', { isNativePlatform: () => true });
  await steadyImport(newScript());
  expect(fetched).not.toHaveBeenCalled();
});
