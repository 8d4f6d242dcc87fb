import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { findBrowser } from './browser';

const [blue, deep, teal, mint, red, gold, white, grey] = [
  '#0c608a',
  '#084766',
  '#41BAB7',
  '#BFE7E4',
  '#C4475B',
  '#FACD64',
  '#ffffff',
  '#C9D8E0',
];

const line = (path: string, colour: string, width = 9) =>
  `<path d="${path}" stroke="${colour}" stroke-width="${width}" fill="none" stroke-linecap="round" stroke-linejoin="round"/>`;
const dot = (x: number, y: number, radius: number, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}"/>`;
const box = (x: number, y: number, width: number, height: number, colour: string, round = 6) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${colour}"/>`;
const drop = (x: number, y: number, colour: string) =>
  `<path d="M${x} ${y}c12 16 18 24 18 33a18 18 0 0 1-36 0c0-9 6-17 18-33z" fill="${colour}"/>`;

/** A figure by its head, trunk and limbs. */
const figure = (head: [number, number], trunk: string, limbs: string) =>
  `${line(limbs, teal, 8)}${line(trunk, blue, 15)}${dot(head[0], head[1], 9, teal)}`;

/** The cards of the assessments, and the topics of their questions. */
const drawings: Record<string, string> = {
  risk: `${box(28, 26, 48, 68, blue, 8)}${box(34, 34, 36, 52, white, 4)}${line('M42 46h20M42 58h20M42 70h12', grey, 4)}${drop(82, 46, red)}`,
  stress: `${dot(60, 60, 34, gold)}${line('M45 52q5-6 10 0M65 52q5-6 10 0', deep, 4)}${line('M46 70q14 12 28 0', deep, 5)}`,
  nutrition: `${dot(60, 62, 36, white)}${dot(60, 62, 28, mint)}<path d="M60 62V34a28 28 0 0 1 28 28z" fill="${gold}"/><path d="M60 62h28a28 28 0 0 1-28 28z" fill="${red}"/>`,
  endurance: figure([68, 28], 'M63 46l-6 20', 'M62 46l-16 8-6 12M64 48l14 8 10-6M57 68l14 10-2 18M56 68l-12 12-16 2'),
  'upper-body': `${line('M24 92h76', grey, 5)}${figure([92, 52], 'M76 60l-28 12', 'M76 62v26M46 74l-22 14')}`,
  'lower-body': `${box(26, 68, 30, 8, grey, 3)}${line('M30 76v20M52 76v20', grey, 5)}${figure([58, 28], 'M56 46l-6 18', 'M56 46l18 8M50 68h22v26')}`,
  core: `${line('M20 92h80', grey, 5)}${figure([46, 40], 'M48 56l-6 26', 'M48 56l18 10M42 86l26-18 16 20')}`,
  flexibility: `${line('M20 92h80', grey, 5)}${figure([66, 60], 'M56 66l-20 16', 'M58 66l30 16M36 86h56')}`,
  body: `${dot(60, 26, 10, teal)}${line('M60 44v26', blue, 22)}${line('M52 76v22M68 76v22', teal, 8)}${line('M42 64h36', red, 6)}`,
  lab: `${box(48, 24, 24, 8, deep, 3)}<path d="M52 32h16v48a8 8 0 0 1-16 0z" fill="${white}"/><path d="M52 56h16v24a8 8 0 0 1-16 0z" fill="${red}"/>${line('M52 32v48a8 8 0 0 0 16 0V32', blue, 3)}`,
  'work-category': `${box(26, 46, 68, 46, blue, 8)}${line('M48 44v-6h24v6', deep, 6)}${box(54, 64, 12, 10, gold, 3)}${line('M30 66h22M68 66h22', white, 3)}`,
  'family-relation': `${dot(44, 42, 11, teal)}${dot(76, 42, 11, red)}<path d="M26 88a18 26 0 0 1 36 0z" fill="${teal}"/><path d="M58 88a18 26 0 0 1 36 0z" fill="${red}"/>${dot(60, 62, 8, gold)}<path d="M47 92a13 18 0 0 1 26 0z" fill="${gold}"/>`,
  illness: `<path d="M60 92C34 74 26 62 26 50a17 17 0 0 1 34-4 17 17 0 0 1 34 4c0 12-8 24-34 42z" fill="${red}"/>${line('M36 62h14l6-12 9 22 6-10h14', white, 4)}`,
  lifestyle: `${dot(60, 60, 32, gold)}${dot(74, 50, 27, '#E4F3F6')}${line('M74 36h12l-12 14h12', blue, 5)}`,
  'stress-pandemic': `${box(40, 22, 40, 76, deep, 9)}${box(45, 32, 30, 54, mint, 3)}${dot(76, 34, 11, red)}${line('M52 48h16M52 58h16M52 68h10', blue, 4)}`,
  finance: `${box(24, 42, 72, 48, blue, 8)}${box(24, 52, 72, 10, deep, 0)}${dot(80, 76, 7, gold)}${line('M34 76h24', white, 5)}`,
  carbohydrate: `<path d="M24 60h72a36 32 0 0 1-72 0z" fill="${blue}"/><path d="M30 58a30 24 0 0 1 60 0z" fill="${white}"/>${line('M48 46l5 3M62 42l5 3M74 50l-5 2', grey, 4)}`,
  fibre: `<path d="M60 96C40 76 40 50 60 44c20 6 20 32 0 52z" fill="${gold}"/><path d="M60 96c8-20 8-36 0-52 20 6 20 32 0 52z" fill="#f0a94e"/>${line('M60 42q-14-4-16-18M60 42V20M60 42q14-4 16-18', teal, 7)}`,
  protein: `<ellipse cx="60" cy="62" rx="28" ry="34" fill="${white}"/>${dot(60, 70, 14, gold)}`,
  fat: `${box(52, 20, 16, 12, red, 3)}<path d="M50 34h20l8 18v38a8 8 0 0 1-8 8H50a8 8 0 0 1-8-8V52z" fill="${gold}"/>${box(48, 62, 24, 20, white, 4)}`,
  water: `<path d="M36 28h48l-6 66a6 6 0 0 1-6 5H48a6 6 0 0 1-6-5z" fill="${white}"/><path d="M39 52q10-6 21 0t21 0l-4 40a6 6 0 0 1-6 5H49a6 6 0 0 1-6-5z" fill="#6fc3e6"/>`,
};

/**
 * Draws the pictures of the health assessments into `server/content/assessments`. They are kept in the
 * project as PNG files: phones don't draw SVG, and the local server needs no browser.
 */
async function main() {
  const folder = join(__dirname, '..', 'server', 'content', 'assessments');
  mkdirSync(folder, { recursive: true });
  const browser = await chromium.launch(await findBrowser());
  const page = await browser.newPage({ viewport: { width: 120, height: 120 }, deviceScaleFactor: 2 });
  for (const [name, shapes] of Object.entries(drawings)) {
    await page.setContent(
      `<style>body{margin:0}svg{display:block}</style><svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120" width="120">${dot(60, 60, 56, '#E4F3F6')}${shapes}</svg>`,
    );
    await page.screenshot({ path: join(folder, `${name}.png`), omitBackground: true });
  }
  await browser.close();
}

void main();
