/**
 * Which prefabs of the bundle "resources" are loaded together. A prefab belongs to the chunk that names the
 * longest beginning of its path; without any, it isn't found. So list each new window here, usually in a
 * chunk of its own: then players don't wait for it before they open it.
 */
export const chunks: Readonly<Record<string, readonly string[]>> = {
  start: ['prefab/component/'],
  // every player waits for this chunk
  lobby: [
    'prefab/ui/Lobby/',
    'prefab/ui/HeadChange/',
    'prefab/ui/Mail',
    'prefab/ui/Service/',
    'prefab/ui/UserInfo/',
    'prefab/ui/notice/',
    'prefab/ui/reward/',
    'prefab/ui/setting/',
    'prefab/ui/updateNotice/',
    'prefab/component/BindAlert',
    'prefab/game/Emoji',
    'emojiSpine/',
  ],

  rummy: [
    'prefab/component/Card',
    'prefab/component/Group',
    'prefab/game/',
    'prefab/ui/game/',
    'prefab/ui/BestDeclare',
    'prefab/ui/CardRecorder',
    'prefab/ui/HelpView',
    'prefab/ui/ScoreWindow',
  ],
  teenPatti: ['prefab_tp/', 'TeenPattiSeeCard/'],
  betting: ['prefab_composite/common/', 'prefab_composite/changetable/'],
  andarBahar: ['prefab_composite/ab/'],
  traditionAb: ['prefab_composite/tranditionab/'],
  diceGames: ['prefab_composite/luckydice/', 'prefab_composite/sevenupdown/'],
  dragonTiger: ['prefab_composite/dragonvstiger/'],
  redBlack: ['prefab_composite/rb/'],
  blast: ['prefab_composite/blastspace/'],
  jackpotBanner: ['prefab_composite/dozozodu/'],
  ludo: ['prefab_composite/ludo/'],
  shell: ['prefab/Shell/'],

  shop: ['prefab/Wallet/', 'prefab/ui/AddCash/', 'prefab/ui/Shop/', 'prefab/ui/rechargealert/'],
  withdraw: [
    'prefab/component/WithdrawAlert',
    'prefab/Wallet/WalletInfoAlert',
    'prefab/Wallet/WalletKYC',
    'prefab/Wallet/WalletSelectImg',
    'prefab/Wallet/WalletWithdraw',
  ],
  records: [
    'prefab/Wallet/BonusRecord',
    'prefab/Wallet/WalletRecent',
    'prefab/ui/WaterBill/',
    'prefab/ui/calender/',
  ],

  offers: ['prefab/active/', 'prefab/ui/AntiLose/', 'prefab/ui/FirstAward'],
  monthCards: ['prefab/ui/MonthCard/'],
  vip: ['prefab/ui/VIP/', 'prefab/ui/NewVip/'],
  signIn: ['prefab/ui/sigin/'],
  assistant: ['prefab/ui/JuniorSecretary/'],
  newPlayerGift: ['prefab/ui/NewPlayerGift/'],
  season: ['prefab/ui/TurntableActivity/'],
  refer: ['prefab/ui/referearn/'],
  // the lobby loads this one ahead, but not the pages below
  contest: ['prefab/ui/TheCharits/'],
  contestPages: ['prefab/ui/TheCharits/prefab/HistoryRank', 'prefab/ui/TheCharits/prefab/RankRules'],
};

/** '' for a path that no chunk knows. */
export function chunkOf(path: string): string {
  const begins = starts.find(({ start }) => path.startsWith(start));
  return begins?.chunk ?? '';
}
const starts = Object.entries(chunks)
  .flatMap(([chunk, all]) => all.map((start) => ({ chunk, start })))
  .sort((a, b) => b.start.length - a.start.length);
