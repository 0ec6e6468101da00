import { makeAutoObservable } from 'mobx';

/** Counts seconds by the clock: a phone's timers rest while the user reads the SMS in another app. */
export class Countdown {
  seconds = 0;
  private timer?: ReturnType<typeof setInterval> = undefined;

  constructor() {
    makeAutoObservable<Countdown, 'timer'>(this, { timer: false });
  }

  start(seconds: number) {
    const end = Date.now() + seconds * 1000;
    this.stop();
    this.seconds = seconds;
    this.timer = setInterval(() => this.show(Math.round((end - Date.now()) / 1000)), 1000);
  }

  stop() {
    clearInterval(this.timer);
    this.seconds = 0;
  }

  private show(seconds: number) {
    if (seconds > 0) this.seconds = seconds;
    else this.stop();
  }
}
