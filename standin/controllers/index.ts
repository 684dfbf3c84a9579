import type { Controller } from '../world';
import { Activity } from './Activity';
import { BonusDraw } from './BonusDraw';
import { Email } from './Email';
import { Hb } from './Hb';
import { Lobby } from './Lobby';
import { Notice } from './Notice';
import { Room } from './Room';
import { Server } from './Server';
import { User } from './User';
import { Wallet } from './Wallet';

export const controllers: Readonly<Record<string, Controller>> = {
  Activity,
  BonusDraw,
  Email,
  Hb,
  Lobby,
  Notice,
  Room,
  Server,
  User,
  Wallet,
};
