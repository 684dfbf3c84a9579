import type { Player } from '../players';
import { text } from '../wire';
import { lookUp } from '../world';
import { page, type Site } from './site';

/** Each is written in both languages, as the service doesn't know the player's. */
const questions: readonly (readonly [question: readonly string[], ...answer: string[]])[] = [
  [
    ['How long does a withdrawal take?', 'निकासी में कितना समय लगता है?'],
    'Mostly a few hours, at the latest three working days.',
    'निकासी में ज़्यादातर कुछ घंटे लगते हैं, ज़्यादा से ज़्यादा तीन कामकाजी दिन।',
  ],
  [
    ['Why was my deposit not credited?', 'मेरी जमा राशि क्यों नहीं आई?'],
    'Your bank may still have to confirm it. Open your wallet: it shows each order.',
    'जमा की पुष्टि शायद आपके बैंक को अभी करनी है। अपना वॉलेट खोलें: वहाँ हर ऑर्डर दिखता है।',
  ],
  [
    ['How do I change my phone number?', 'मैं अपना फ़ोन नंबर कैसे बदलूँ?'],
    'Tap your picture in the lobby, then “Edit Phone”.',
    'फ़ोन नंबर बदलने के लिए लॉबी में अपनी तस्वीर पर टैप करें, फिर “Edit Phone” पर।',
  ],
  [
    ['Can I play without money?', 'क्या मैं बिना पैसे खेल सकता हूँ?'],
    'Yes. Each game has practice tables.',
    'हाँ, बिना पैसे भी खेल सकते हैं। हर गेम में प्रैक्टिस टेबल हैं।',
  ],
];

/** The players who have seen the greeting that waits for each new player. */
const readers = new WeakSet<Player>();
export const unreadAnswers = (player: Player): number => (readers.has(player) ? 0 : 1);

/** The customer service: answers, and a chat in which a machine says the same to everybody. */
export const support: Site = ({ world, path, query }) => {
  const content = lookUp(contents, path);
  if (!content) return undefined;
  const player = world.players.find(query.uid);
  if (player) readers.add(player);
  return page(...content(text(query.msg)));
};

const contents: Readonly<Record<string, (message: string) => [title: string, content: string]>> = {
  '/index/chat/fqa': () => [
    'Questions and answers',
    questions
      .map(([question, ...answers]) => {
        const answer = answers.map((line) => `<p>${line}</p>`).join('');
        return `<details><summary>${question.join('<br>')}</summary>${answer}</details>`;
      })
      .join(''),
  ],
  '/index/chat/chat': (message) => ['Customer service', chat(message)],
};

const chat = (message: string) => `
<div id="talk"><p>Hello! How can we help?</p></div>
<form onsubmit="send(); return false"><input id="entry" placeholder="Your message"><button>Send</button></form>
<script>
  const add = (element, fields) => talk.append(Object.assign(document.createElement(element), fields));
  const answer = () => add('p', { textContent: 'Thank you. Somebody will look at it.' });
  function say(words) {
    if (!words) return;
    add('p', { textContent: words, className: 'own' });
    answer();
  }
  function send() {
    say(entry.value);
    entry.value = '';
  }
  // the client hands over a picture from the player's album
  function imgFile(data) {
    if (!data.startsWith('data:image/')) return;
    add('img', { src: data, className: 'own' });
    answer();
  }
  addEventListener('message', ({ source, data }) => {
    if (source !== parent) return;
    if (typeof data === 'string') imgFile(data);
    else if (data.call === 'imgFile') imgFile(...data.texts);
  });
  say(${script(message)});
</script>`;

/** Writes a text as a literal for a page's script. It can't contain the tag that would end the script. */
const script = (words: string) => JSON.stringify(words).replaceAll('<', '\\u003c');
