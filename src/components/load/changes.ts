import { observable, runInAction } from 'mobx';

const count = observable.box(0);

/**
 * How often something has been sent that may have changed records, whatever became of it. What was loaded
 * before the last time is out of date, on every screen.
 */
export const countChanges = () => count.get();

export const noteChange = () => runInAction(() => count.set(count.get() + 1));
