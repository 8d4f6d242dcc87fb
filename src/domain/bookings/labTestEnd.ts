/** What has become of a booked lab test; nothing while it stands. */
export function labTestEnd({ status }: { status?: number }): 'cancelled' | 'over' | undefined {
  if (status === 5) return 'cancelled';
  return status ? undefined : 'over';
}
