import { capitalised } from '../../capitalised';
import { grouped } from '../../grouped';

const change = (top: number | null, previousTop: number | null, moved: number | null) => {
  if (moved === 0) return 'same place as last test';
  if (moved !== null) {
    const places = Math.abs(moved);
    return `${moved > 0 ? 'up' : 'down'} ${grouped(places)} ${places === 1 ? 'place' : 'places'}`;
  }
  if (!previousTop || top === null || previousTop === top) return '';
  return `${previousTop > top ? 'up' : 'down'} from Top ${previousTop}%`;
};

/** Where a test result stands: the member is in the top `top` percent and has moved by `moved` places. */
export const topUp = (top: number | null, previousTop: number | null, moved: number | null) =>
  capitalised(
    [top === null ? '' : `Top ${top}%`, change(top, previousTop, moved)].filter(Boolean).join(' · '),
  );
