const step = (place: number, title: string, text: string) => {
  const y = 190 + place * 110;
  return `<circle cx="62" cy="${y}" r="26" fill="#00a88f"/><text x="62" y="${y + 8}" text-anchor="middle" font-size="22" font-weight="700" fill="#fff">${place + 1}</text><text x="106" y="${y - 4}" font-size="18" font-weight="700" fill="#24333b">${title}</text><text x="106" y="${y + 20}" font-size="15" fill="#5b6b74">${text}</text>`;
};

/** Explains payments in instalments, in place of the provider's own picture. */
export const payInThree = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 540" font-family="sans-serif"><rect width="360" height="540" fill="#f2fbf9"/><text x="180" y="80" text-anchor="middle" font-size="28" font-weight="700" fill="#00a88f">Pay in 3</text><text x="180" y="112" text-anchor="middle" font-size="16" fill="#5b6b74">Free of interest, always</text>${step(0, 'A third today', 'Your plan begins at once.')}${step(1, 'A third in a month', 'We remind you in time.')}${step(2, 'A third in two months', 'And that is all.')}</svg>`;
