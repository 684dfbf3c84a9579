import { single } from '#src/Game/fromework/global/single';

/** The shell's settings, which nothing changes while it runs. */
export class ShellData {
  static getInstance(): ShellData {
    return single(ShellData);
  }

  /** Ludo: 0 for four seats, 1 for two; any other number only hides the panels of seats 1 and 2. */
  vestBagType = 0;
  TpType = 1;
  /** 1 shows the picture that the player has stored; any other number shows this name and picture. */
  LoginType = 1;
  UserName = '';
  UserUrl = '';
}
