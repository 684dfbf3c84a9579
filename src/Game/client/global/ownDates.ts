import { MonthSimple } from '#src/Game/fromework/global/TDate';
import { LanguageModel } from '../model/LanguageModel';

// Dates in the player's language.

/** January comes first. */
export const monthNames = (): readonly string[] => LanguageModel.getString('DATE_MONTHS').split(' ');
/** Sunday comes first. */
export const weekDays = (): readonly string[] => LanguageModel.getString('DATE_DAYS').split(' ');

/** For dates that are written with an English month: "25 Dec 12:00". */
export const withOwnMonths = (date: string): string =>
  date.replace(/[A-Z][a-z]{2,3}/g, (name) => {
    const month = MonthSimple.findIndex((each) => each.startsWith(name.slice(0, 3)));
    return monthNames()[month] || name;
  });
