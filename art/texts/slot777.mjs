export default {
  SLOT_ROOM: { en: 'Your room', hindi: 'आपका रूम' },
  SLOT_CLOSED: {
    en: 'The curtain is still closed.\nNothing is staked.',
    hindi: 'पर्दा अभी बंद है।\nकोई दाँव नहीं लगता।',
  },
  SLOT_LEAVE: { en: 'LEAVE', hindi: 'बाहर निकलें' },
};
