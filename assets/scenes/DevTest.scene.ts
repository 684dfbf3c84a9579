import { handler, script } from '#engine';
import { button, color, column, group, picture, sceneRoot, text } from '#kit';
import { DevTestScene } from '#src/Game/client/logic/DevTestScene';

/** For developers: tries what the phone offers. */
export default () => {
  const ui = new DevTestScene();
  type Tap =
    'onFacebookClicked' | 'onGoogleClicked' | 'onDeviceClicked' | 'onPhotoClicked' | 'onAlbumClicked';
  const tool = (caption: string, tap: Tap | 'onOKClicked') =>
    button('blue', caption, { width: 260, taps: handler(ui, tap) }).node;
  const Photo = tool('Take a photo', 'onPhotoClicked');
  const Album = tool('Pick from the album', 'onAlbumClicked');
  const OK = tool('Crop', 'onOKClicked');
  OK.active = false;
  const label = text('label', '', { y: 320, width: 1100, lines: 1 });
  const Img = picture('');
  const Mask = picture('white/line', { width: 240, height: 240, color: color.gold, active: false }).node;
  const { canvas } = sceneRoot(
    'lobby',
    column(
      { x: -460 },
      tool('Facebook login', 'onFacebookClicked'),
      tool('Google sign-in', 'onGoogleClicked'),
      tool('Device id', 'onDeviceClicked'),
      Photo,
      Album,
      OK,
    ),
    group('Picture', { x: 160, y: -20, width: 480, height: 560 }, Img, Mask),
    label,
  );
  return script(canvas, ui, { label, Img, OK, Photo, Album, Mask });
};
