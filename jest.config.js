// Figures that depend on a time zone are worked out in the zone most participants live in.
process.env.TZ = 'Asia/Kolkata';

const { transformIgnorePatterns } = require('jest-expo/jest-preset');

/** Unit tests run with the browser's bodies of the platform abilities: devices that a test can drive. */
module.exports = {
  preset: 'jest-expo',
  roots: ['<rootDir>/src', '<rootDir>/server'],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  moduleNameMapper: {
    '^\\./routeFiles$': '<rootDir>/tests/routeFiles.ts',
    '^@/platform/([^/]+)$': ['<rootDir>/src/platform/$1/index.ts', '<rootDir>/src/platform/$1/index.tsx'],
    '^(d3-[a-z]+)$': '<rootDir>/node_modules/$1/dist/$1.js',
    '^libphonenumber-js/max/es6$': 'libphonenumber-js/max',
    '^@/(.*)$': '<rootDir>/src/$1',
  },
  // These packages come as modules that Node.js can't require as they are.
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!', '(?!react-redux|jose|@shopify/flash-list|'),
  ),
  setupFiles: ['<rootDir>/tests/setup.ts'],
  // Screens are tested against the local server; a busy machine takes its time.
  testTimeout: 30_000,
};
