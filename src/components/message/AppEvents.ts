import { useEffect, useRef } from 'react';

/** What screens tell each other beside their parameters. That records have changed every screen knows by itself. */
export const AppEvents = {
  supplierCreated: 'supplier:created',
  productionOrderTakenIn: 'productionOrder:takenIn',
} as const;

type AppEventPayloads = {
  'supplier:created': { id: number; name: string; type: string };
  /** The id of an order whose garments have come into a warehouse. */
  'productionOrder:takenIn': number;
};

type EventName = keyof AppEventPayloads;
type Listener<Name extends EventName> = (payload: AppEventPayloads[Name]) => void;

const listeners = new Map<EventName, Set<{ listener: Listener<never> }>>();

/** Calls everyone who listens now, in the order they subscribed; nothing is kept for later. */
export function emitAppEvent<Name extends EventName>(name: Name, payload: AppEventPayloads[Name]) {
  for (const { listener } of [...(listeners.get(name) ?? [])]) listener(payload as never);
}

export function subscribeAppEvent<Name extends EventName>(name: Name, listener: Listener<Name>) {
  const subscription = { listener };
  const subscribed = listeners.get(name) ?? new Set();
  listeners.set(name, subscribed.add(subscription));
  return { remove: () => void subscribed.delete(subscription) };
}

/** Listens while the screen is open, also when others lie above it. */
export function useAppEvent<Name extends EventName>(name: Name, listener: Listener<Name>) {
  const latest = useRef(listener);
  useEffect(() => {
    latest.current = listener;
  });
  useEffect(() => {
    const subscription = subscribeAppEvent(name, payload => latest.current(payload));
    return () => subscription.remove();
  }, [name]);
}
