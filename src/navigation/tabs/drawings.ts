import type { TabName } from '@/routes/routeSets';

/** A tab's mark on a field of 24 × 24: drawn as lines, and as a filled shape while its tab is open. */
interface Drawing {
  lines: string;
  solid: string;
}

const home: Drawing = {
  lines: 'M4 10.8 12 4l8 6.8V19a1 1 0 0 1-1 1h-4.5v-5.5h-5V20H5a1 1 0 0 1-1-1z',
  solid: 'M3 10.4 12 2.8l9 7.6V19.5a1.5 1.5 0 0 1-1.5 1.5H14.5v-6h-5v6H4.5A1.5 1.5 0 0 1 3 19.5z',
};

export const tabDrawings: Record<TabName, Drawing> = {
  Dashboard: home,
  DoctorDashboard: home,
  ProgressTracker: {
    lines: 'M4 20h16M7 16.5v-4M12 16.5V8.5M17 16.5v-12',
    solid: 'M3.5 19h17v2h-17zM5 11.5h4V17.5H5zM10 7.5h4v10h-4zM15 3h4v14.5h-4z',
  },
  DailyPlan: {
    lines:
      'M5 5.5h14a1 1 0 0 1 1 1V19a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1V6.5a1 1 0 0 1 1-1zM8.5 3.5v4M15.5 3.5v4M8.5 13.5l2.5 2.5 4.5-5',
    solid:
      'M7.5 2.5h2v2h5v-2h2v2H19a2 2 0 0 1 2 2V19a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V6.5a2 2 0 0 1 2-2h2.5zM11 17.5l5.8-6.3-1.5-1.4-4.3 4.7-2.1-2.1-1.4 1.4z',
  },
  FitnessScreen: {
    lines: 'M7.5 7v10M16.5 7v10M4 9.5v5M20 9.5v5M7.5 12h9',
    solid: 'M6 5.5h3.5V11h5V5.5H18v13h-3.5V13h-5v5.5H6zM2.5 8.5H5v7H2.5zM19 8.5h2.5v7H19z',
  },
  ChatScreen: {
    lines:
      'M5 5h14a1 1 0 0 1 1 1v9.5a1 1 0 0 1-1 1h-8L7 20v-3.5H5a1 1 0 0 1-1-1V6a1 1 0 0 1 1-1zM8.5 10.8h.01M12 10.8h.01M15.5 10.8h.01',
    solid:
      'M5 4h14a2 2 0 0 1 2 2v9.5a2 2 0 0 1-2 2h-7.5L6 22v-4.5H5a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2zM7.3 9.8v2h2v-2zM11 9.8v2h2v-2zM14.7 9.8v2h2v-2z',
  },
  ProfileViews: {
    lines: 'M12 11.5a3.75 3.75 0 1 0 0-7.5 3.75 3.75 0 0 0 0 7.5zM4.5 20c.5-3.6 3.5-5.5 7.5-5.5s7 1.9 7.5 5.5',
    solid: 'M12 12a4.5 4.5 0 1 0 0-9 4.5 4.5 0 0 0 0 9zM3.5 21c.4-4.6 3.9-7 8.5-7s8.1 2.4 8.5 7z',
  },
};
