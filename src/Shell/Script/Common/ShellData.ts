import { single } from '#src/Game/fromework/global/single';

/** The shell's settings, which nothing changes while it runs. */
export class ShellData {
  static getInstance(): ShellData {
    return single(ShellData);
  }

  /** Ludo: 0 for four seats, 1 for two; any other number only hides the panels of seats 1 and 2. */
  vestBagType = 0;
  TpType = 1;
  /** 1: the player's head is the stored one; else name and picture are these. */
  LoginType = 1;
  UserName = '';
  UserUrl = '';
}
