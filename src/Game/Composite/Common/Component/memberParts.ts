import { type Label, type Node, ports, type Sprite } from '#engine';
import { type Looks, showHead, showVipFrame } from '#src/Game/client/component/headPicture';
import { ellipsisString } from '#src/Game/fromework/global/TStr';

/** The parts that show a member of the room, at a seat as well as in a list. */
interface MemberParts {
  /** Shown while there is nobody. */
  readonly Icon_Empty: Node;
  readonly Icon_Image: Sprite;
  readonly Icon_Frame: Node;
  readonly Name_Text: Label;
  readonly Money_Value: Label;
}

const NAME_LENGTH = 12;
const PICTURE = 100;
const SMALLEST = 15;

export function showMember(parts: MemberParts, looks: Looks, name: string, money: number): void {
  const { Icon_Empty, Icon_Image, Icon_Frame, Name_Text, Money_Value } = parts;
  Icon_Empty.active = false;
  Icon_Image.node.active = true;
  showHead(Icon_Image, looks.head_url, PICTURE);
  showVipFrame(Icon_Frame, Icon_Image, looks);
  Name_Text.text = cut(name, Name_Text);
  Money_Value.text = money;
}

/** The label shrinks a long name down to `SMALLEST`. A name that is too wide even then is cut off. */
function cut(name: string, { node, family, weight, letterSpacing }: Label): string {
  const font = { family, weight, letterSpacing, size: SMALLEST };
  const fits = (text: string) => ports().text.width(text, font) <= node.width;
  let length = NAME_LENGTH;
  while (length > 1 && !fits(ellipsisString(name, length))) length--;
  return ellipsisString(name, length);
}

export function showNobody({
  Icon_Empty,
  Icon_Image,
  Icon_Frame,
  Name_Text,
  Money_Value,
}: MemberParts): void {
  Icon_Empty.active = true;
  Icon_Image.node.active = Icon_Frame.active = false;
  Name_Text.text = Money_Value.text = '';
}
