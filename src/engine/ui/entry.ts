import { Component } from '../component';
import { EventTable } from '../events';
import { scenes } from '../scenes';
import { isOpenAt, touches } from '../touch';

/** 1: to the next entry; -1: to the one before. */
export type Step = 1 | -1;

/** Something to type in. */
export abstract class Entry extends Component {
  /** 'tab': the key was pressed on a computer, to go to another entry. The entry being edited listens. */
  static readonly keys = new EventTable<Step>();

  /** Taps the next entry that a finger could reach; after the last one comes the first. */
  tapBeside(step: Step): void {
    const entries = scenes.stage.getAll(Entry).filter(({ node }) => isOpenAt(node));
    const next = entries.at((entries.indexOf(this) + step) % entries.length);
    if (next) touches.tap(next.node);
  }
}
