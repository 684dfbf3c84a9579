import { assets } from '#engine';
import { BundleConfig, UIPath, UIPath2 } from '#src/Game/client/global/enum/game/Const';
import { MonthCardEent } from '#src/Game/client/global/enum/game/Event';
import { ActiveManager } from '#src/Game/client/logic/active/ActiveManager';
import { DoubleLoseManager, OfferForm } from '#src/Game/client/logic/active/DoubleLoseManager';
import * as JuniorSecretaryModel from '#src/Game/client/logic/ui/JuniorSecretary/JuniorSecretaryModel';
import { MonthCardItem } from '#src/Game/client/logic/ui/MonthCard/MonthCardItem';
import { selectNewPlayerGift } from '#src/Game/client/logic/ui/NewPlayerGift/NewPlayerGiftModel';
import { toThousandths } from '#src/Game/client/model/common/record';
import { MonthCardClaim, MonthCardProxy } from '#src/Game/client/model/MonthCardProxy';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { followed, inLobby, panel, type Screen, type Screens, shortly } from '../ways';

/** A pop-up that the service opens by itself. */
const called = (account: string): Screen => ({ account, open() {} });

const { Cashbacklose } = BundleConfig;
const cashBack: Screen = {
  open: () =>
    assets.openBundle(Cashbacklose, () =>
      UIHelper.Instance.addMaskLayerBundle2(Cashbacklose, UIPath2.CashBackLose),
    ),
};

const endedCards: Screen = {
  account: 'cardEnded',
  open() {
    const { Global } = EventHelper.Instance;
    const answered = Global.bind(MonthCardEent.MONTHCARD_GET_LIST, () => {
      Global.unbind(MonthCardEent.MONTHCARD_GET_LIST, answered);
      ActiveManager.Instance.openMonthCardUpdate();
    });
    MonthCardProxy.Instance.sendGetMonthCardList(MonthCardClaim.CLOSED);
  },
};

/** Taps the second coupon, which is one that comes with a deposit. */
const giftCard = followed({ ...panel(UIPath.MonthCard), until: 'MonthCardItem' }, ({ parent }) =>
  parent?.children[1]?.get(MonthCardItem)?.onBuyClicked(),
);

const newPlayerGift = (account: string): Screen => ({
  account,
  open: () => selectNewPlayerGift(() => UIHelper.Instance.addMaskLayer(UIPath.NewPlayerGift)),
});
const signIn: Screen = { ...inLobby('Signin', 'onSignInClicked'), account: 'signIn' };

export default {
  'sign-in': { ...panel(UIPath.Signin), account: 'signIn' },
  'sign-in-coins': { ...followed(signIn, shortly('onSigninClicked')), until: 'CoinFlight' },
  assistant: {
    open: () => JuniorSecretaryModel.addSecretaryLayer(JuniorSecretaryModel.SecretaryType.SIGIN_MONTH),
    until: 'Bubble',
  },
  coupons: { ...panel(UIPath.MonthCard), account: 'cards' },
  'coupon-gift': { ...giftCard, until: 'CardPanel' },
  'coupons-ended': endedCards,
  'new-player-gift': newPlayerGift('gift'),
  'new-player-gift-bought': newPlayerGift('giftBought'),
  'gift-claimed': {
    ...followed(
      { ...newPlayerGift('giftBought'), until: 'NewPlayerGift' },
      shortly('onReceivePlayerGiftClick'),
    ),
    until: 'RewardView',
  },
  rescue: called('rescue'),
  'rescue-coupon': called('rescueWithCard'),
  'rescue-deposit': called('broke'),
  'double-gift': {
    account: 'won',
    open: () => DoubleLoseManager.Instance.sendDoubleCharge(OfferForm.POP_UP),
  },
  'lost-gift': {
    account: 'lost',
    open: () => DoubleLoseManager.Instance.sendFreeLoseCharge(OfferForm.POP_UP),
  },
  'cash-back': { ...cashBack, account: 'lossToday' },
  'cash-back-due': { ...cashBack, account: 'cashBack' },
  'first-deposit': { open: () => ActiveManager.Instance.openFirstCharge() },
  'daily-deposit': panel(UIPath.DailyRecharge, 'show', { id: 1 }),
  'first-award': panel(UIPath.FirstAward),
  'new-version': panel(UIPath.AntiLose, 'refreshUi', false, toThousandths(25_000)),
  'new-version-forced': panel(UIPath.AntiLose, 'refreshUi', true, toThousandths(25_000)),
} satisfies Screens;
