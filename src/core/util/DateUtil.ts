import { host } from '../../engine';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const pad = (value: number): string => String(value).padStart(2, '0');

/** A date's fields in the device's time zone, with two digits where clocks and calendars have two. */
function fields(time: number) {
  const date = new Date(time);
  return {
    year: String(date.getFullYear()),
    month: pad(date.getMonth() + 1),
    day: pad(date.getDate()),
    hours: pad(date.getHours()),
    minutes: pad(date.getMinutes()),
    seconds: pad(date.getSeconds()),
  };
}

function splitDuration(duration: number) {
  return {
    days: Math.floor(duration / DAY),
    hours: Math.floor((duration % DAY) / HOUR),
    minutes: Math.floor((duration % HOUR) / MINUTE),
  };
}

/** Dates, clocks and countdowns as the views write them. Times and durations are in milliseconds. */
export const DateUtil = {
  realTime(): number {
    return host.now();
  },

  /** Whether the time lies on today's date, or on that of a second time. */
  isSameDay(time: number, other = host.now()): boolean {
    return new Date(time).toDateString() === new Date(other).toDateString();
  },

  /** 01:02:03, or the date when that is more than a day away. */
  getTimeLeftFromNowStr(target: number): string {
    const left = target - host.now();
    if (left < 0) return '00:00:00';
    if (left > DAY) return `${new Date(target).getFullYear()}年${DateUtil.converToMMDDDateForCn(target)}`;
    const seconds = Math.floor(left / SECOND);
    return [seconds / 3600, (seconds % 3600) / 60, seconds % 60]
      .map((part) => pad(Math.floor(part)))
      .join(':');
  },

  converMsToS(milliseconds: number): number {
    return Math.floor(milliseconds / SECOND);
  },

  converToYYMMDDDate(time: number): string {
    const { year, month, day } = fields(time);
    return `${year}年${month}月${day}日`;
  },

  converToMMDDDate(time: number): string {
    const { month, day } = fields(time);
    return `${month}.${day}`;
  },

  converToHHMMDate(time: number): string {
    const { hours, minutes } = fields(time);
    return `${hours}:${minutes}`;
  },

  converToHHMMSSDate(time: number): string {
    const { hours, minutes, seconds } = fields(time);
    return `${hours}:${minutes}:${seconds}`;
  },

  converToHHMMSSDateInFileName(time: number): string {
    const { hours, minutes, seconds } = fields(time);
    return `${hours}-${minutes}-${seconds}`;
  },

  converToMMDDDateForCn(time: number): string {
    const date = new Date(time);
    return `${date.getMonth() + 1}月${date.getDate()}日`;
  },

  /** A day that has begun counts; 0 once the target has passed. */
  getLeftDaysFromNow(target: number): number {
    const left = target - host.now();
    if (left < 0) return 0;
    return Math.max(Math.ceil(left / DAY), 1);
  },

  getLeftTimeWithMillisecond(duration: number): string {
    if (duration <= 0) return '00时00分';
    const { days, hours, minutes } = splitDuration(duration);
    return `${days >= 1 ? `${days}日` : ''}${hours}时${minutes}分`;
  },

  /** Only the largest unit. */
  getLeftSingleTimeWithMillisecond(duration: number): string {
    if (duration <= 0) return '00天';
    const { days, hours, minutes } = splitDuration(duration);
    if (days >= 1) return `${days}天`;
    return hours >= 1 ? `${hours}时` : `${minutes}分`;
  },
};
