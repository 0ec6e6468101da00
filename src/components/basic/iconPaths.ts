const circle = 'M12 2a10 10 0 1 0 0 20a10 10 0 1 0 0-20';
const box = 'M12 2l9 5v10l-9 5l-9-5V7zM3 7l9 5l9-5M12 12v10';

/** Each icon is one line drawn in a square of 24 by 24; a stroke without length is a dot. */
export const iconPaths = {
  bell: 'M6 8a6 6 0 0 1 12 0c0 7 3 9 3 9H3s3-2 3-9M10.3 21a2 2 0 0 0 3.4 0',
  'bar-chart': 'M3 21h18M6 17v-4M12 17V3M18 17V8',
  calendar: 'M3 5h18v16H3zM3 10h18M8 2v5M16 2v5',
  clock: `${circle}M12 6v6l4 2`,
  'alert-triangle':
    'M10.3 3.9L1.8 18a2 2 0 0 0 1.7 3h17a2 2 0 0 0 1.7-3L13.7 3.9a2 2 0 0 0-3.4 0M12 9v4M12 17h.01',
  package: box,
  camera:
    'M2 8a2 2 0 0 1 2-2h3l2-3h6l2 3h3a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2zM12 9a4 4 0 1 0 0 8a4 4 0 1 0 0-8',
  archive: 'M2 3h20v5H2zM4 8v13h16V8M10 12h4',
  factory: 'M2 21v-8l5-4v4l5-4v4l5-4V3h5v18zM6 17h1M11.5 17h1M17 17h1',
  clipboard:
    'M9 2h6v4H9zM15 4h3a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2h3M8 12h8M8 16h5',
  copy: 'M10 8h10a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H10a2 2 0 0 1-2-2V10a2 2 0 0 1 2-2M4 16a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2',
  refresh: 'M20 12a8 8 0 1 1-2.3-5.7L20 8.6M20 3v5.6h-5.6',
  search: 'M11 3a8 8 0 1 0 0 16a8 8 0 1 0 0-16M21 21l-4.3-4.3',
  'shopping-cart': 'M2 3h3l2.6 12.4a2 2 0 0 0 2 1.6h8.7a2 2 0 0 0 2-1.6L22 7H6M9 21h.01M19 21h.01',
  'trending-up': 'M22 7l-8.5 8.5l-5-5L2 17M16 7h6v6',
  palette:
    'M12 2a10 10 0 0 0 0 20a1.7 1.7 0 0 0 1.2-2.9a1.7 1.7 0 0 1 1.2-2.8H17a5 5 0 0 0 5-5C22 6 17.5 2 12 2M6.5 12.5h.01M8.5 7.5h.01M13.5 6.5h.01M17.5 10.5h.01',
  shirt: 'M16 3l5 2.5l-1.5 5.5H17v10H7V11H4.5L3 5.5L8 3a4 4 0 0 0 8 0',
  scissors: 'M6 3a3 3 0 1 0 0 6a3 3 0 1 0 0-6M6 15a3 3 0 1 0 0 6a3 3 0 1 0 0-6M8.1 8.1L20 20M8.1 15.9L20 4',
  layers: 'M12 2l10 5l-10 5L2 7zM2 12l10 5l10-5M2 17l10 5l10-5',
  cube: box,
  users:
    'M9 3a4 4 0 1 0 0 8a4 4 0 1 0 0-8M2 21v-2a4 4 0 0 1 4-4h6a4 4 0 0 1 4 4v2M16 3.1a4 4 0 0 1 0 7.8M22 21v-2a4 4 0 0 0-3-3.9',
  key: 'M7.5 11a5.5 5.5 0 1 0 0 11a5.5 5.5 0 1 0 0-11M11.4 12.6L21 3M15.5 8.5l3 3L22 8l-3-3',
  'hard-hat': 'M2 16h20v3H2zM4 16v-2a8 8 0 0 1 16 0v2M10 10V5h4v5',
  settings:
    'M10.1 4.9L10.5 2.3L13.5 2.3L13.9 4.9L15.6 5.7L17.8 4.1L19.9 6.2L18.3 8.3L19.1 10.1L21.7 10.5L21.7 13.5L19.1 13.9L18.3 15.6L19.9 17.8L17.8 19.9L15.6 18.3L13.9 19.1L13.5 21.7L10.5 21.7L10.1 19.1L8.3 18.3L6.2 19.9L4.1 17.8L5.7 15.7L4.9 13.9L2.3 13.5L2.3 10.5L4.9 10.1L5.7 8.3L4.1 6.2L6.2 4.1L8.3 5.7zM12 9a3 3 0 1 0 0 6a3 3 0 1 0 0-6',
  'help-circle': `${circle}M9.1 9a3 3 0 0 1 5.8 1c0 2-3 3-3 3M12 17h.01`,
  info: `${circle}M12 8v4M12 16h.01`,
  link: 'M10 13a5 5 0 0 0 7.5.5l3-3a5 5 0 0 0-7-7L12 5M14 11a5 5 0 0 0-7.5-.5l-3 3a5 5 0 0 0 7 7L12 19',
  store: 'M4 3h16l2 6a3.3 3.3 0 0 1-6.7 0a3.3 3.3 0 0 1-6.6 0A3.3 3.3 0 0 1 2 9zM4 12v9h16v-9M9 21v-6h6v6',
  'open-outside': 'M14 4h6v6M20 4l-9 9M18 14v6H4V6h6',
  'chevron-left': 'M15 18l-6-6l6-6',
  'chevron-right': 'M9 18l6-6l-6-6',
  'chevron-down': 'M6 9l6 6l6-6',
  home: 'M3 10l9-7l9 7v10a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2zM9 22V12h6v10',
  'check-square': 'M14 2H6a2 2 0 0 0-2 2v16a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2V8zM14 2v6h6M8 13h8M8 17h5',
  grid: 'M3 3h7v7H3zM14 3h7v7h-7zM14 14h7v7h-7zM3 14h7v7H3z',
  user: 'M12 3a4 4 0 1 0 0 8a4 4 0 1 0 0-8M4 21v-2a4 4 0 0 1 4-4h8a4 4 0 0 1 4 4v2',
  plus: 'M12 5v14M5 12h14',
  check: 'M20 6L9 17l-5-5',
  filter: 'M22 3H2l8 9.5V19l4 2v-8.5z',
  'arrow-right-left': 'M16 3l4 4l-4 4M20 7H4M8 21l-4-4l4-4M4 17h16',
  smartphone: 'M7 2h10a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2M12 18h.01',
  passcode: 'M4 5h16a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2M6 12h2M11 12h2M16 12h2',
  book: 'M20 2v20H6a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2zM8 7h8M8 11h5',
  thread: 'M4 14a8 8 0 0 1 16 0M3 20h3M10.5 20h3M18 20h3',
  'bag-plus': 'M5 8h14l1 13H4zM8.5 8V6a3.5 3.5 0 0 1 7 0v2M12 11.5v6M9 14.5h6',
};

export type IconName = keyof typeof iconPaths;
