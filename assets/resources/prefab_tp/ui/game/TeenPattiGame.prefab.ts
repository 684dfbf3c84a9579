import { handler, Prefab, script } from '#engine';
import { button, color, everywhere, group, lang, picture, pill, pressable, tablePurse } from '#kit';
import { TeenPattiUI } from '#src/Game/client/teenpatti/ui/game/TeenPattiUI';
import card from '../../component/Card_tp.prefab';
import head from '../../component/PlayerHead_tp.prefab';
import { actionBar } from './table/actions';
import { banner, dealer, pot, winnings } from './table/felt';
import { meter } from './table/meter';
import { depositNote, depositOffer, depositWait, withdrawalHint } from './table/panels';
import { roomCorner, toolCorner } from './table/room';

/** The height of the button to see the cards, and of the notice to wait. Only one of them shows at a time. */
const OVER_CARDS = -158;
const ABOVE_CARDS = -34;

export default () => {
  const ui = new TeenPattiUI();
  const felt = { ...dealer(), ...banner(), ...pot(), ...winnings() };
  const actions = actionBar(ui);
  const room = roomCorner(ui);
  const corner = toolCorner(ui);
  const offer = depositOffer(ui);
  const wait = depositWait(ui);
  const strength = meter();
  const RechargeTips = depositNote(ui);
  const WithDrawTips = withdrawalHint(ui);

  const HeadLayer = group('HeadLayer', everywhere());
  const SeeCardEffect = group('SeeCardEffect', { y: ABOVE_CARDS });
  const CardParents = group('CardParents', { y: -174 });
  // beside the cards, over the purse
  const own = group('Own', { x: 144, y: -306 }, felt.GetMoney, felt.VipMoney);
  const PopLayer = group('PopLayer', everywhere());

  const SeeButton = button('teal', lang('TP_BTN_SEE'), {
    y: OVER_CARDS,
    width: 150,
    height: 54,
    glyph: 'eye',
    active: false,
    taps: handler(ui, 'onSeeButtonClicked'),
  });
  // leaves the cards in sight, and is not where a late tap on a stake would hit it
  const BtnSwitchTable = button('blue', lang('ZH_SWITCH'), {
    x: 391,
    y: -226,
    width: 240,
    active: false,
    taps: handler(ui, 'ButtonRefresh'),
  }).node;
  const Waitting = pill('tip', lang('TP_WAIT_ROUND'), { y: OVER_CARDS, active: false }).node;

  const purse = tablePurse({ x: 67, y: -307, width: 174 });
  const MoneyTips = pill('badge', '!', { name: 'MoneyTips', x: 78, y: 18, active: false });
  purse.node.add(MoneyTips.node);
  pressable(purse.node, handler(ui, 'onMoneyTipsClicked'));

  const shade = { left: 0, right: 0, bottom: 0, height: 106, scaleY: -1, color: color.night };
  const root = group(
    'TeenPattiGame',
    everywhere(),
    felt.Dealer,
    felt.TableTie,
    felt.ChipLayer,
    felt.Bonus,
    picture('white/shade', shade),
    CardParents,
    HeadLayer,
    purse.node,
    strength.node,
    SeeCardEffect,
    own,
    actions.Bottom,
    SeeButton,
    BtnSwitchTable,
    Waitting,
    offer.AddGold,
    wait.RechargeCoutdown,
    ...room.nodes,
    corner.node,
    PopLayer,
    RechargeTips,
    WithDrawTips,
  );
  return script(root, ui, {
    ...felt,
    ...actions,
    ...room.parts,
    ...corner.parts,
    ...offer,
    ...wait,
    ...strength.parts,
    RechargeTips,
    WithDrawTips,
    HeadLayer,
    CardParents,
    SeeCardEffect,
    PopLayer,
    SeeButton,
    BtnSwitchTable,
    Waitting,
    WalletLabel: purse.money,
    MoneyTips: MoneyTips.node,
    Prefab_Card: new Prefab('Card_tp', card),
    Prefab_Head: new Prefab('PlayerHead_tp', head),
  });
};
