/** Local time as "YYYY-MM-DD HH:mm:ss", which is how Swedish writes it. */
export const timeText = (time = new Date()) => time.toLocaleString('sv-SE');

export const hoursAgo = (hours: number) => timeText(new Date(Date.now() - hours * 3_600_000));

export const daysAgo = (days: number) => hoursAgo(days * 24).slice(0, 10);
