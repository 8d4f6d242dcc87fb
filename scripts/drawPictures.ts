/*
 * Builds each picture as an SVG string, lets a browser paint it and saves what it shows as a JPEG.
 * An entry of `drawings` gives two colours and some shapes; `svgOf` wraps them in a gradient and a
 * view box, and `draw` inside `main` loads the result into a page and photographs it. `payInThree`
 * goes past `svgOf`, as it is a whole SVG already, put together with `step`. The pictures share
 * one page, so each must be finished before the next begins.
 */
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { findBrowser } from './browser';

/**
 * The shapes are painted in the order of their string, over the gradient and under the words, so
 * whatever stands in front has to come last.
 */
interface Drawing {
  /**
   * The gradient starts with this colour in the top left corner and ends with `to` in the bottom
   * right one.
   */
  from: string;
  to: string;
  /** What stands on the ground, in a field of 320 by 160 or its own height. */
  shapes: string;
  /**
   * 160 if left out. `employer` has 66, which gives a view box of 320 by 66 and a file of 640 by
   * 132 pixels.
   */
  height?: number;
  /** A portrait, which lists show round: only the middle is drawn. */
  square?: boolean;
  /** Stand at the foot of the picture. */
  words?: string;
}

/**
 * The hair is a larger circle behind the face. It reaches from y 36 to 104 and the skin from 52 to
 * 104, so the hair is 16 thick at the top and thins to nothing at the chin. The shoulders go down
 * to 170, past the lower edge at 160, which cuts them off flat.
 */
const face = (hair: string, skin: string) =>
  `<circle cx="160" cy="70" r="34" fill="${hair}"/><circle cx="160" cy="78" r="26" fill="${skin}"/><path d="M96 170a64 52 0 0 1 128 0z" fill="#fff" opacity=".85"/>`;

/**
 * The ridge ends at y 92 (130 - 14 - 24) and `v68` brings it down to 160, so these hills fit a
 * picture of the usual height.
 */
const hills = '<path d="M0 130q80-50 160-14t160-24v68H0z" fill="#fff" opacity=".25"/>';

/**
 * Each key becomes the name of a file. After a key is renamed, the file with the old name stays in
 * the folder.
 */
const drawings: Record<string, Drawing> = {
  afterMeals: {
    from: '#0c608a',
    to: '#3fa796',
    shapes: `${hills}<circle cx="250" cy="44" r="20" fill="#ffe08a"/><path d="M40 96q60-50 140-30" stroke="#fff" stroke-width="6" fill="none" stroke-dasharray="14 12"/>`,
    words: 'Ten minutes after every meal',
  },
  getGoing: {
    from: '#2c6e8f',
    to: '#e08e45',
    shapes: '<circle cx="160" cy="64" r="34" fill="#fff"/><path d="M149 46v36l30-18z" fill="#2c6e8f"/>',
    words: 'Three minutes to get going',
  },
  question: {
    from: '#6b4aa0',
    to: '#c17bb5',
    shapes:
      '<rect x="122" y="18" width="76" height="66" rx="18" fill="#fff"/><path d="M150 80v20l18-16" fill="#fff"/><path d="M149 40a11 11 0 1 1 14 11q-3 2-3 6m0 7v2" stroke="#6b4aa0" stroke-width="6" fill="none" stroke-linecap="round"/>',
    words: 'Question of the week',
  },
  walk: {
    from: '#0c608a',
    to: '#3fa796',
    shapes: `${hills}<circle cx="250" cy="44" r="20" fill="#ffe08a"/><path d="M60 150q60-70 140-40" stroke="#fff" stroke-width="6" fill="none" stroke-dasharray="14 12"/>`,
  },
  quiz: {
    from: '#6b4aa0',
    to: '#c17bb5',
    shapes:
      '<rect x="112" y="34" width="96" height="76" rx="20" fill="#fff"/><path d="M140 104v26l24-20" fill="#fff"/><path d="M146 62a14 14 0 1 1 18 14q-4 2-4 8m0 8v3" stroke="#6b4aa0" stroke-width="7" fill="none" stroke-linecap="round"/>',
  },
  meter: {
    from: '#e8f4f8',
    to: '#cfe6ee',
    shapes:
      '<rect x="118" y="22" width="84" height="116" rx="22" fill="#0c608a"/><rect x="130" y="38" width="60" height="42" rx="8" fill="#dff5ea"/><path d="M140 60h12l6-12 8 22 6-10h10" stroke="#0c608a" stroke-width="4" fill="none"/><circle cx="160" cy="106" r="12" fill="#3fa796"/>',
  },
  device: {
    from: '#e8f4f8',
    to: '#cfe6ee',
    shapes:
      '<rect x="120" y="40" width="80" height="80" rx="14" fill="#0c608a"/><path d="M120 66h80M160 40v80" stroke="#fff" stroke-width="6"/>',
  },
  steps: {
    from: '#f39c5a',
    to: '#d95d5d',
    shapes: `${hills}<rect x="70" y="92" width="30" height="40" rx="6" fill="#fff"/><rect x="120" y="72" width="30" height="60" rx="6" fill="#fff"/><rect x="170" y="52" width="30" height="80" rx="6" fill="#fff"/><rect x="220" y="30" width="30" height="102" rx="6" fill="#fff"/>`,
  },
  hills: { from: '#0c608a', to: '#3fa796', shapes: hills },
  weight: {
    from: '#3fa796',
    to: '#0c608a',
    shapes:
      '<rect x="214" y="50" width="76" height="62" rx="16" fill="#fff"/><path d="M230 78a22 22 0 0 1 44 0z" fill="#0c608a"/><path d="M252 77l9-13" stroke="#ffe08a" stroke-width="4"/>',
  },
  // The cards of challenges have their words at the right.
  stepsCard: {
    from: '#f39c5a',
    to: '#d95d5d',
    shapes: `${hills}<rect x="31" y="100" width="9" height="30" rx="3" fill="#fff"/><rect x="44" y="82" width="9" height="48" rx="3" fill="#fff"/><rect x="57" y="62" width="9" height="68" rx="3" fill="#fff"/>`,
  },
  walkCard: {
    from: '#0c608a',
    to: '#3fa796',
    shapes: `${hills}<circle cx="47" cy="38" r="13" fill="#ffe08a"/><path d="M32 156q2-50 32-76" stroke="#fff" stroke-width="6" fill="none" stroke-dasharray="12 10"/>`,
  },
  weightCard: {
    from: '#3fa796',
    to: '#0c608a',
    shapes:
      '<rect x="31" y="62" width="36" height="34" rx="8" fill="#fff"/><path d="M38 79a11 11 0 0 1 22 0z" fill="#0c608a"/><path d="M49 78l4-7" stroke="#ffe08a" stroke-width="3"/>',
  },
  employer: {
    from: '#dff3f6',
    to: '#c4e6ec',
    height: 66,
    shapes:
      '<circle cx="40" cy="33" r="18" fill="#3fa796"/><path d="M30 34l8 8 14-17" stroke="#fff" stroke-width="5" fill="none" stroke-linecap="round"/><g font-family="sans-serif" fill="#0c608a"><text x="72" y="30" font-size="17" font-weight="700">Seabreeze Textiles</text><text x="72" y="49" font-size="13">cares for your health</text></g>',
  },
  millets: {
    from: '#f6c85f',
    to: '#e08e45',
    shapes:
      '<path d="M92 84h136a68 58 0 0 1-136 0z" fill="#fff"/><circle cx="130" cy="74" r="14" fill="#3fa796"/><circle cx="162" cy="66" r="18" fill="#d95d5d"/><circle cx="194" cy="74" r="14" fill="#ffe08a"/>',
  },
  sleep: {
    from: '#27335c',
    to: '#5a6db0',
    shapes:
      '<path d="M190 30a44 44 0 1 0 20 74 36 36 0 0 1-20-74z" fill="#ffe08a"/><circle cx="90" cy="50" r="4" fill="#fff"/><circle cx="110" cy="90" r="3" fill="#fff"/><circle cx="240" cy="60" r="4" fill="#fff"/>',
  },
  meera: { square: true, from: '#bfe3ee', to: '#8cc4d8', shapes: face('#3a2a28', '#c98f6b') },
  arjun: { square: true, from: '#d8efd9', to: '#9bcfa4', shapes: face('#2c2422', '#b57e5a') },
  farida: { square: true, from: '#f5dbe4', to: '#dfa6bd', shapes: face('#5a3b35', '#d6a27e') },
  dev: { square: true, from: '#fbe3c2', to: '#eeb98a', shapes: face('#1f1b1a', '#a87050') },
};

/**
 * `place` counts from 0: the three steps stand at y 190, 300 and 410 and show the numbers 1, 2 and
 * 3. Text is placed by its baseline, so the number sits 8 below the centre of its circle to look
 * centred.
 */
const step = (place: number, title: string, text: string) => {
  const y = 190 + place * 110;
  return `<circle cx="62" cy="${y}" r="26" fill="#00a88f"/><text x="62" y="${y + 8}" text-anchor="middle" font-size="22" font-weight="700" fill="#fff">${place + 1}</text><text x="106" y="${y - 4}" font-size="18" font-weight="700" fill="#24333b">${title}</text><text x="106" y="${y + 20}" font-size="15" fill="#5b6b74">${text}</text>`;
};

/** Explains payments in instalments, in place of the provider's own picture. */
const payInThree = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 540" font-family="sans-serif"><rect width="360" height="540" fill="#f2fbf9"/><text x="180" y="80" text-anchor="middle" font-size="28" font-weight="700" fill="#00a88f">Pay in 3</text><text x="180" y="112" text-anchor="middle" font-size="16" fill="#5b6b74">Free of interest, always</text>${step(0, 'A third today', 'Your plan begins at once.')}${step(1, 'A third in a month', 'We remind you in time.')}${step(2, 'A third in two months', 'And that is all.')}</svg>`;

/**
 * A square picture shows x 80 to 240 and y 10 to 160 of the same field, so its shapes keep the
 * coordinates of a wide one and a face at x 160 is in the middle. `words` goes into the markup as
 * it stands.
 */
function svgOf({ from, to, shapes, height = 160, words, square = false }: Drawing) {
  const text = words
    ? `<text x="160" y="136" text-anchor="middle" font-family="sans-serif" font-weight="700" font-size="15" fill="#fff">${words}</text>`
    : '';
  // The id `g` can be the same for every picture, as the page holds one SVG at a time. The SVG has
  // no width of its own, so it fills the page's.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${square ? '80 10 160 150' : `0 0 320 ${height}`}"><defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect width="320" height="${height}" fill="url(#g)"/>${shapes}${text}</svg>`;
}

/**
 * Draws the pictures of the demo content into `server/content/pictures`. They are kept in the project as JPEG files:
 * phones don't draw SVG, and the local server needs no browser.
 */
async function main() {
  const browser = await chromium.launch(await findBrowser());
  // Two pixels for each CSS pixel: a picture 320 wide is saved 640 wide.
  const page = await browser.newPage({ deviceScaleFactor: 2 });
  // The width of the page sets the scale and the view box then gives the height: 160 for a usual
  // picture at 320, 540 for `payInThree` at 360. The viewport's 1000 has room for both.
  const draw = async (name: string, svg: string, width: number) => {
    await page.setViewportSize({ width, height: 1000 });
    // With the body's usual margin the SVG would be narrower than the page.
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg}`);
    const path = join(__dirname, '..', 'server', 'content', 'pictures', `${name}.jpg`);
    // Photographs the element and not the page, which leaves out the empty space below it.
    await page.locator('svg').screenshot({ path, type: 'jpeg', quality: 85 });
  };
  for (const [name, drawing] of Object.entries(drawings)) {
    // A portrait's view box is 160 wide, so at this width its units are as large as those of a
    // wide picture. It comes out at 320 by 300 pixels.
    await draw(name, svgOf(drawing), drawing.square ? 160 : 320);
  }
  await draw('payInThree', payInThree, 360);
  // A browser left open would keep the script from ending.
  await browser.close();
}

void main();
