import { type PropsWithChildren, useContext, useLayoutEffect, useRef } from 'react';
import { type HostInstance, View } from 'react-native';
import { FormPlacesContext } from './FormPlaces';

/** A part of a long form, to which the tab of the same key scrolls. */
export function FormSection({ name, children }: PropsWithChildren<{ name: string }>) {
  const view = useRef<HostInstance>(null);
  const places = useContext(FormPlacesContext);
  useLayoutEffect(() => (view.current ? places?.addSection(name, view.current) : undefined), [name, places]);
  return <View ref={view}>{children}</View>;
}
