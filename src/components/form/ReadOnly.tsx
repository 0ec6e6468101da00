import { createContext, type PropsWithChildren, useContext } from 'react';

const Context = createContext(false);

/** Whether the rows of a form only tell what they hold. */
export const useReadOnly = () => useContext(Context);

/** The form rows inside show their values as text: without inputs, arrows and required marks. */
export const ReadOnly = ({ isOn = true, children }: PropsWithChildren<{ isOn?: boolean }>) => (
  <Context value={isOn}>{children}</Context>
);
