import { assets, JsonTable, loop, type Milliseconds, type Progress, ports, type Seconds } from '#engine';
import { single } from '#src/Game/fromework/global/single';

type Value = string | number | boolean;
type ConfigRow = Readonly<Record<string, Value>>;
/** Rows by the value of their first field. Its type counts: a text doesn't find a number. */
export type ConfigTable = ReadonlyMap<Value, ConfigRow>;

/** An activity that the server ends at a given time. */
export interface TimedActivity {
  readonly name: string;
  readonly end_time: Seconds;
}

/** The data tables that ship with the client, and the server's clock. */
export class ConfigHelper {
  static get Instance(): ConfigHelper {
    return single(ConfigHelper);
  }

  activityList: readonly TimedActivity[] | undefined;
  /** The system notice has been shown: it shows only once a run. */
  systemNoticeIsShow = false;

  private tables = new Map<string, Map<Value, ConfigRow>>();
  /** The server's time, and the client's running time when it was taken. */
  private clock = { seconds: Math.floor(ports().now() / 1000), at: loop.time };

  init(): void {
    this.tables = new Map();
  }

  /** Makes a table of every file in the folder. If they can't all be loaded, `onCompleted` isn't called. */
  loadAllConfig(folder: string, onProgess?: Progress, onCompleted?: () => void): void {
    assets.resources.loadFolder(
      folder,
      JsonTable,
      (error, files) => {
        if (error) return;
        for (const { name, data } of files) this.tables.set(name, tableOf(data));
        onCompleted?.();
      },
      onProgess,
    );
  }

  release(): void {
    for (const table of this.tables.values()) table.clear();
    this.tables.clear();
  }

  getConfigCount(): number {
    return this.tables.size;
  }

  getConfig(name: string): ConfigTable | null {
    const table = this.tables.get(name);
    return table ?? missing(`${name} is not exist!`);
  }

  getLine(name: string, key: Value): ConfigRow | null {
    const table = this.getConfig(name);
    return table && (table.get(key) ?? missing(`${name} at line:${key} is invalid!`));
  }

  /** An empty text, 0 and false count as missing. */
  getValue(name: string, key: Value, field: string): Value | null {
    const line = this.getLine(name, key);
    return line && (line[field] || missing(`${name} at line:${key}on key:${field} is invalid!`));
  }

  /** The server's clock; until the server has told its time, the device's. */
  get serviceTime(): Milliseconds {
    return Math.round(this.clock.seconds * 1000 + loop.time - this.clock.at);
  }
  /** Takes the server's time, in seconds. */
  set serviceTime(seconds: Seconds) {
    this.clock = { seconds, at: loop.time };
  }
}

function missing(what: string): null {
  console.warn(`[ERROR]:${what}`);
  return null;
}

/** Of rows with the same key the last one counts. */
function tableOf(data: unknown): Map<Value, ConfigRow> {
  const table = new Map<Value, ConfigRow>();
  for (const row of Array.isArray(data) ? data.filter(isRow) : []) {
    const [key] = Object.values(row);
    if (key !== undefined) table.set(key, row);
  }
  return table;
}

const isRow = (row: unknown): row is ConfigRow =>
  typeof row === 'object' && row !== null && Object.values(row).every((v) => typeof v !== 'object');
