/** How many games the tests' players play: few, or as many as GAMES asks for. */
export const games = (few: number): number => Number(process.env.GAMES) || few;
