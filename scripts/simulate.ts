// Plays many days on which people share leads on a bad network: `npm run simulate -- 1-3000`.
// With `-- 17 --story` it tells all that happens on day 17, and with `--shortest` only what each fault needs.
import { exec } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';

interface Report {
  wanted: number;
  stored: number;
  /** The seeds of the days on which something went wrong, by the kind of fault. */
  found: Record<string, number[]>;
  stories: string[];
}

const DAYS_WORTH_A_PROCESS = 100;

const [range = '1-1000', ...flags] = process.argv.slice(2);
const [first = 1, last = first] = range.split('-').map(Number);
const days = last - first + 1;
const processes = Math.min(
  Number(process.env.WORKERS ?? availableParallelism()),
  Math.ceil(days / DAYS_WORTH_A_PROCESS),
);
const share = Math.ceil(days / processes);
const folder = mkdtempSync(join(tmpdir(), 'simulation-'));

async function play(from: number): Promise<Report> {
  const REPORT = join(folder, `${from}.json`);
  const env = { ...process.env, REPORT, SEEDS: `${from}-${Math.min(from + share - 1, last)}` };
  const asked = Object.fromEntries(flags.map((flag) => [flag.slice(2).toUpperCase(), '1']));
  // Vitest fails whenever it finds a fault. The report then says which.
  const failure: unknown = await promisify(exec)('vitest run --project east src/testing/simulation', {
    env: { ...env, ...asked },
    maxBuffer: Infinity,
  }).catch((failure: unknown) => failure);
  try {
    return JSON.parse(readFileSync(REPORT, 'utf8')) as Report;
  } catch {
    throw new Error('The days could not be played', { cause: failure });
  }
}

const starts = Array.from({ length: processes }, (_, nth) => first + nth * share).filter(
  (from) => from <= last,
);
const reports = await Promise.all(starts.map(play));
rmSync(folder, { recursive: true });

for (const line of reports.flatMap(({ stories }) => stories)) console.log(line);
const sum = (member: 'wanted' | 'stored') => reports.reduce((total, report) => total + report[member], 0);
console.log(`${days} days, ${sum('wanted')} steps, ${sum('stored')} writes stored`);
for (const name of new Set(reports.flatMap(({ found }) => Object.keys(found)).sort())) {
  const seeds = reports.flatMap(({ found }) => found[name] ?? []);
  console.log(`${name}: ${seeds.length} days (${seeds.slice(0, 12).join(', ')})`);
}
