import type { RouteStep } from './osrm';

const COMPASS = ['north', 'north-east', 'east', 'south-east', 'south', 'south-west', 'west', 'north-west'];

const TURNS: Partial<Record<string, string>> = {
  left: 'Turn left',
  right: 'Turn right',
  'sharp left': 'Turn sharp left',
  'sharp right': 'Turn sharp right',
  'slight left': 'Bear left',
  'slight right': 'Bear right',
  uturn: 'Make a U-turn',
};

function actionOf({ type, modifier = '', bearing_after = 0, exit }: RouteStep['maneuver']): string {
  const side = /left|right/.exec(modifier)?.[0];
  const onSide = side ? ` on the ${side}` : '';
  const turn = TURNS[modifier] ?? 'Continue';
  switch (type) {
    case 'depart':
      return `Head ${COMPASS[Math.round(bearing_after / 45) % COMPASS.length]}`;
    case 'arrive':
      return `Arrive at the site${side ? `,${onSide}` : ''}`;
    case 'roundabout':
    case 'rotary':
      return exit ? `At the roundabout, take exit ${exit}` : 'Enter the roundabout';
    case 'exit roundabout':
    case 'exit rotary':
      return 'Leave the roundabout';
    case 'roundabout turn':
      return `${turn} at the roundabout`;
    case 'end of road':
      return `${turn} at the end of the road`;
    case 'fork':
      return `Keep ${side ?? 'straight'} at the fork`;
    case 'merge':
      return side ? `Merge ${side}` : 'Merge';
    case 'on ramp':
      return `Take the ramp${onSide}`;
    case 'off ramp':
      return `Take the exit${onSide}`;
    case 'new name':
    case 'notification':
      return 'Continue';
    // The protocol wants a type that the app doesn't know to be treated as a turn.
    default:
      return turn;
  }
}

/** A step as a sentence: "Turn left onto Baner Road". */
export function instructionOf({ name, maneuver }: RouteStep): string {
  const action = actionOf(maneuver);
  if (!name || maneuver.type === 'arrive') return action;
  return `${action} ${maneuver.type === 'depart' ? 'on' : 'onto'} ${name}`;
}
