export default {
  BLAST_BET_BRACKETS: { en: 'Bet(%{amount})', hindi: 'दाँव(%{amount})', gold: null },
  BLAST_RUN_BRACKETS: { en: 'Run(%{amount})', hindi: 'निकलें(%{amount})', gold: null },
};
