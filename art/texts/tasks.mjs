export default {
  TASK_GO: { en: 'GO', hindi: 'जाएँ' },
};
