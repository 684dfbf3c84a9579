import { Component, type Node, Toggle } from '#engine';
import { loadCards } from '#src/Game/client/component/loadCards';
import { slideIn, slideOut } from '#src/Game/client/component/pop/slide';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import {
  readFourColours,
  readVibration,
  settings,
  storeFourColours,
  storeVibration,
} from '#src/Game/client/model/lobbySet';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

const ON = '1';

/** Seven, eight and nine of spades, hearts, clubs and diamonds. */
const PREVIEW = [
  [55, 56, 57],
  [39, 40, 41],
  [23, 24, 25],
  [7, 8, 9],
];
const PREVIEW_SCALE = 0.4;

/** Sound, vibration and the colours of the cards. Every choice takes effect at once. */
export class GameSetView extends Component {
  Panel!: Node;
  // Each with the toggles "ToggleOn" and "ToggleOff".
  Sound!: Node;
  Vibration!: Node;
  Color4Deck!: Node;
  /** One for each row of the preview. */
  Patterns!: Node[];

  private _isSound = true;
  private _isVibration = true;
  private _isColor4 = false;

  override onLoad(): void {
    loadCards((make) => {
      for (const [i, row] of this.Patterns.entries()) {
        for (const code of PREVIEW[i] ?? []) row.add(Object.assign(make(code), { scale: PREVIEW_SCALE }));
      }
    });
  }

  InitView(): void {
    readVibration();
    this._isSound = AudioHelper.Instance.valid;
    this._isVibration = settings.isPlayVibration;
    this._isColor4 = readFourColours();
    tick(this.Sound, this._isSound);
    tick(this.Vibration, this._isVibration);
    tick(this.Color4Deck, this._isColor4);
    slideIn(this.node, this.Panel);
  }

  onSoundToggle(_: Toggle, choice: string): void {
    const isOn = choice === ON;
    if (isOn === this._isSound) return;
    this._isSound = isOn;
    if (isOn) AudioHelper.Instance.turnOn();
    else AudioHelper.Instance.turnOff();
  }
  onVibrationToggle(_: Toggle, choice: string): void {
    const isOn = choice === ON;
    if (isOn === this._isVibration) return;
    this._isVibration = isOn;
    storeVibration(isOn);
  }
  onColor4DeckToggle(_: Toggle, choice: string): void {
    const isOn = choice === ON;
    if (isOn === this._isColor4) return;
    this._isColor4 = isOn;
    storeFourColours(isOn);
    tell(GameEvent.CARD_REFRESH_COLOR, isOn);
  }
  onCloseClicked(): void {
    slideOut(this.node, this.Panel, () => UIHelper.Instance.removeMaskLayer(this.node));
  }
}

function tick(row: Node, isOn: boolean): void {
  const toggle = row
    .names()
    .get(isOn ? 'ToggleOn' : 'ToggleOff')
    ?.get(Toggle);
  if (toggle) toggle.checked = true;
}
