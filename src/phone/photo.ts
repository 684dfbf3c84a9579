/** What every camera and album of a simulated phone holds: a small picture of a person. */
const PNG =
  'iVBORw0KGgoAAAANSUhEUgAAAGAAAABgAgMAAACf9p+rAAAACVBMVEUcjJb/4IrJGE/16djtAAAACXBIWXMAAAsTAAALEwEAmpwYAAAAx0lE' +
  'QVRIx+2Tyw3DIBBEbaRcuNMEVbiEHKAfSuGItsqEOFb4zMjCki1FyRx53p0B707TX78s79k5JrcM7gCYDFx/PvuXFtwJ9TIrcDATzMXAvIEF' +
  'e/fuFJgNuPOA9+QiXwaueKvxP0iHYXyu+IjSoaZrQBeHrxpdTr7O49IiEZ1beSrB77P6GnmLFPQlIrhEfUDoI61KpFPdS5UgoExtLluCRCxK' +
  'E1WDsA90DSL2Lt0pEMGxVAvCYaBbEPeAbUG6EIiQNzkbPAAyc6eAXZh9/wAAAABJRU5ErkJggg==';

export const photo = (): Uint8Array => Uint8Array.from(atob(PNG), (letter) => letter.charCodeAt(0));
