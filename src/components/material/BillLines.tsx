import { observer } from 'mobx-react-lite';
import {
  memo,
  type ReactElement,
  startTransition,
  useContext,
  useEffect,
  useLayoutEffect,
  useState,
} from 'react';
import { FormPlacesContext } from '@/components/form/FormPlaces';
import { Row, Rows } from '@/platform/Rows';

/** As many as a phone shows at once, and as many as it can add without holding up a keystroke. */
const FIRST = 10;
const MORE = 40;

type Render<Line> = (line: Line, isLast: boolean) => ReactElement;

type Props<Line> = {
  lines: readonly Line[];
  /** Some replies leave out the ids of lines. */
  keyOf: (line: Line) => string | number | undefined;
  /** Draws a view that observes whatever it shows of the line. */
  renderLine: Render<Line>;
};

/** The lines of a bill. The first ones show at once; hundreds follow little by little while the page is in use. */
function ObservedBillLines<Line>({ lines, keyOf, renderLine }: Props<Line>) {
  const [limit, setLimit] = useState(FIRST);
  const places = useContext(FormPlacesContext);
  const isWhole = limit >= lines.length;
  useEffect(() => {
    if (!isWhole) startTransition(() => setLimit(limit + MORE));
  }, [isWhole, limit]);
  useLayoutEffect(() => {
    if (!isWhole) return places?.addRest(() => setLimit(Number.POSITIVE_INFINITY));
  }, [isWhole, places]);
  return (
    <Rows>
      {lines.slice(0, limit).map((line, at) => (
        <DrawnLine
          key={keyOf(line) ?? `at ${at}`}
          line={line}
          isLast={at === lines.length - 1}
          renderLine={renderLine as Render<unknown>}
        />
      ))}
    </Rows>
  );
}

export const BillLines = observer(ObservedBillLines) as typeof ObservedBillLines;

type LineProps = { line: unknown; isLast: boolean; renderLine: Render<unknown> };

/** Stays as it is while others are added. */
const DrawnLine = memo(({ line, isLast, renderLine }: LineProps) => <Row>{renderLine(line, isLast)}</Row>);
