import { EventHelper } from '../global/event/EventHelper';
import { isRecord } from '../global/TObj';
import { uncodeMsg } from './NetUtils';

/** Passes a message from the service on to its listeners. Returns false if it isn't one. */
export function deliver(message: unknown): boolean {
  const envelope = uncodeMsg(message);
  if (!isRecord(envelope)) return false;
  const { m, f, d } = envelope;
  if (!isName(m) || !isName(f)) return false;
  EventHelper.Instance.Net.emit(`S2C_${m}_${f}`, d);
  return true;
}

const isName = (value: unknown): value is string => typeof value === 'string' && value !== '';
