/** Told wherever a phone's clock differs from that of the clinics. */
export const CLINIC_CLOCK = "These are the clinic's times, by the clocks of India.";
