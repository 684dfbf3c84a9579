import { expect, it } from 'vitest';
import { Component, Node, scenes } from '#engine';
import { reported } from '#src/headless/testing';
import { EventHelper } from './EventHelper';

class View extends Component {
  heard: unknown[] = [];
  hear(event: { detail?: unknown }) {
    this.heard.push('detail' in event ? event.detail : 'none');
  }
}

it('carries truthy payloads to each binding once, in the order of binding', () => {
  const { Global } = EventHelper.Instance;
  const heard: unknown[] = [];
  const hear = (e: { detail?: unknown }) => heard.push('detail' in e ? e.detail : 'none');
  const other = {};
  Global.bind('x', hear);
  Global.bind('x', hear);
  Global.bind('x', hear, other);
  for (const value of [0, '', false, Number.NaN, undefined, 7, {}, []]) Global.emit('x', value);
  const once = ['none', 'none', 'none', 'none', 'none', 7, {}, []];
  expect(heard).toEqual(once.flatMap((v) => [v, v]));
  Global.unbindByTarget(other);
  heard.length = 0;
  Global.emit('x', 1);
  expect(heard).toEqual([1]);
  Global.unbind('x', hear);
  EventHelper.Instance.stop();
});

it('lets no failing handler stop the others or the caller', () => {
  const { Net } = EventHelper.Instance;
  let heard = 0;
  Net.bind('x', () => {
    throw new Error('broken');
  });
  Net.bind('x', () => heard++);
  Net.emit('x');
  expect([heard, reported().length]).toEqual([1, 1]);
  EventHelper.Instance.stop();
});

it('outlives scenes, forgets views that have ended, and starts afresh after a stop', () => {
  EventHelper.Instance.start();
  const bus = EventHelper.Instance.Global;
  const node = new Node('view');
  scenes.run('One', () => node);
  const view = node.attach(View);
  bus.bind('x', view.hear, view);
  bus.emit('x', 1);
  scenes.run('Two', () => new Node('Canvas'));
  bus.emit('x', 2);
  expect([view.heard, bus.root?.isValid]).toEqual([[1], true]);
  EventHelper.Instance.stop();
  let late = 0;
  bus.bind('x', () => late++);
  EventHelper.Instance.Global.emit('x', 3);
  expect([late, bus.root]).toEqual([0, null]);
  EventHelper.Instance.stop();
});
