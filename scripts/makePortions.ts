/*
 * Draws the measures of food, such as a bowl or a spoon, as SVG and saves each as a PNG with a
 * transparent background. `drawings` maps the name of a file to its shapes, some written out and
 * some made by `bowl`, `spoon` and `nut`, which turn a few numbers into markup. `main` puts each
 * set of shapes into the same field of 320 by 170 and photographs the page, one after the other.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { findBrowser } from './browser';

const steel = '#b9c6cf';
const shine = '#e6edf1';
const food = '#f0a94e';
/**
 * Comes first in the shapes that use it, so that it lies under them.
 */
const shadow = '<ellipse cx="160" cy="146" rx="92" ry="9" fill="#0c608a" opacity=".12"/>';

/**
 * `width` is half the width of the rim and `top` its height in the picture. The base is at y 142
 * whatever `top` is, so bowls of any size stand on the shadow. The path comes back to its start
 * because 0.62 + 0.76 + 0.62 makes the 2 widths of the rim: for 62 it runs from x 98 to 222 and
 * back. The food is a little smaller than the rim, which stays visible around it.
 */
const bowl = (width: number, top: number) =>
  `${shadow}<path d="M${160 - width} ${top}h${width * 2}q-4 ${142 - top} -${width * 0.62} ${142 - top}h-${width * 0.76}q-${width * 0.58} 0 -${width * 0.62} -${142 - top}z" fill="${steel}"/><path d="M${160 - width + 10} ${top + 14}q6 40 30 54" stroke="${shine}" stroke-width="7" fill="none" stroke-linecap="round"/><ellipse cx="160" cy="${top}" rx="${width}" ry="${width * 0.2}" fill="${shine}"/><ellipse cx="160" cy="${top + 2}" rx="${width - 9}" ry="${width * 0.15}" fill="${food}"/>`;

/**
 * The handle starts at the right edge of the spoon's bowl, whatever the size: for 42 the centre is
 * at x 129 and the radius 63, which gives 192, or 150 + 42. A change to one of these factors needs
 * a change to the others.
 */
const spoon = (size: number) =>
  `<ellipse cx="160" cy="126" rx="100" ry="7" fill="#0c608a" opacity=".12"/><path d="M${150 + size} 92L292 66" stroke="${steel}" stroke-width="11" stroke-linecap="round"/><ellipse cx="${150 - size / 2}" cy="96" rx="${size * 1.5}" ry="${size * 0.8}" fill="${steel}"/><ellipse cx="${150 - size / 2}" cy="92" rx="${size * 1.32}" ry="${size * 0.62}" fill="${food}"/>`;

/**
 * Drawn around [0, 0], so `rotate`, which works first, turns the nut on its own middle before
 * `translate` moves it.
 */
const nut = (x: number, y: number, turn: number) =>
  `<path d="M0-15q15 10 0 30q-15-20 0-30z" fill="#b9743d" transform="translate(${x} ${y}) rotate(${turn})"/>`;

/** One drawing for each measure, and a meal for a photographed lunch. */
const drawings: Record<string, string> = {
  katori: bowl(62, 74),
  bowl: bowl(94, 58),
  cup: `${shadow}<path d="M196 74q44-4 40 26t-46 24" stroke="#0c608a" stroke-width="11" fill="none"/><path d="M98 56h112l-9 74q-2 12-14 12h-66q-12 0-14-12z" fill="#0c608a"/><ellipse cx="154" cy="56" rx="56" ry="11" fill="${shine}"/><ellipse cx="154" cy="57" rx="48" ry="8" fill="#a8703f"/>`,
  glass: `${shadow}<path d="M112 26h96l-11 116h-74z" fill="#d8eef4"/><path d="M116 58h88l-8 80h-72z" fill="#fdfdfb"/><path d="M130 66l6 62" stroke="#fff" stroke-width="8" stroke-linecap="round"/><ellipse cx="160" cy="58" rx="44" ry="8" fill="#f1efe4"/>`,
  plate: `${shadow}<ellipse cx="160" cy="100" rx="128" ry="46" fill="${steel}"/><ellipse cx="160" cy="95" rx="120" ry="41" fill="${shine}"/><ellipse cx="130" cy="88" rx="52" ry="20" fill="#fffdf5"/><ellipse cx="206" cy="92" rx="36" ry="16" fill="${food}"/><ellipse cx="164" cy="114" rx="36" ry="11" fill="#6fae5d"/>`,
  slice: `${shadow}<path d="M94 138V76q-22-34 22-42h88q44 8 22 42v62z" fill="#b9743d"/><path d="M104 130V74q-18-26 16-31h80q34 5 16 31v56z" fill="#f6dfae"/>`,
  handful: `${shadow}<path d="M62 96q10 48 98 48t98-48q-20 12-98 12T62 96z" fill="#d6a27e"/>${[
    [112, 92, 40],
    [140, 98, -30],
    [168, 94, 70],
    [196, 96, 10],
    [126, 72, -60],
    [154, 70, 20],
    [182, 72, -20],
    [154, 48, 80],
    [218, 86, 60],
  ]
    .map(([x = 0, y = 0, turn = 0]) => nut(x, y, turn))
    .join('')}`,
  tablespoon: spoon(42),
  teaspoon: spoon(27),
  piece: `${shadow}<ellipse cx="160" cy="112" rx="74" ry="28" fill="#ddd6c4"/><ellipse cx="160" cy="98" rx="74" ry="32" fill="#fbf7ea"/><path d="M112 92q20-18 48-18" stroke="#fff" stroke-width="7" fill="none" stroke-linecap="round"/>`,
  thali: `<rect width="320" height="170" fill="#7b4a2d"/><circle cx="160" cy="85" r="78" fill="${steel}"/><circle cx="160" cy="85" r="70" fill="${shine}"/><ellipse cx="160" cy="112" rx="42" ry="25" fill="#fffdf5"/><circle cx="122" cy="70" r="20" fill="${steel}"/><circle cx="122" cy="70" r="16" fill="${food}"/><circle cx="160" cy="48" r="20" fill="${steel}"/><circle cx="160" cy="48" r="16" fill="#6fae5d"/><circle cx="198" cy="70" r="20" fill="${steel}"/><circle cx="198" cy="70" r="16" fill="#f7f4e6"/>`,
};

/**
 * Draws the pictures of portions into `server/content/portions`. They are kept in the project as
 * PNG files: phones don't draw SVG, and the local server needs no browser.
 */
async function main() {
  const folder = join(__dirname, '..', 'server', 'content', 'portions');
  // Makes missing parent folders too and accepts a folder that exists.
  mkdirSync(folder, { recursive: true });
  const browser = await chromium.launch(await findBrowser());
  // The viewport is as large as the SVG, so a photograph of the page is just the picture, at 640
  // by 340 pixels.
  const page = await browser.newPage({ viewport: { width: 320, height: 170 }, deviceScaleFactor: 2 });
  for (const [name, shapes] of Object.entries(drawings)) {
    await page.setContent(
      `<style>body{margin:0}svg{display:block}</style><svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 170" width="320" height="170">${shapes}</svg>`,
    );
    // Leaves out the page's white, so what no shape covers is transparent. `thali` fills its field
    // with a table and has no such places.
    await page.screenshot({ path: join(folder, `${name}.png`), omitBackground: true });
  }
  await browser.close();
}

void main();
