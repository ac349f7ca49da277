import type { AnswerRule } from '@components/design/planner/offered-answers';
import type { FurnitureStyle } from '@services/records/design/planner-frame';
import { environment } from '@services/settings/environment';

export interface Picture {
  name: string;
  url: string;
  /** The style that the picture shows. Only the pictures of a finish have one. */
  conf?: FurnitureStyle;
}

export interface Answer {
  id: number;
  questionId: number;
  actualValue: string;
  displayValue: string;
  description: string;
  imgUrls: Picture[];
}

export const [SIZE, LAYOUT, THEME, STYLE] = [1, 2, 3, 4];

// prettier-ignore
export const QUESTIONS = [
  {
    id: SIZE, question: 'Step 1/4: Select the suitable size of your Kitchen', questionType: 'Kitchen Size',
    questionDescription: 'The size comes first, since it decides which layouts leave room to work. Choose the one nearest to the room, in feet.',
  },
  { id: LAYOUT, question: 'Step 2/4: Select the desired layout for your Kitchen', questionType: 'Layout Options', questionDescription: '' },
  { id: THEME, question: 'Step 3/4: Select the desired Theme for your dream kitchen', questionType: 'Theme Options', questionDescription: '' },
  { id: STYLE, question: 'Step 4/4: Select the desired Style for your dream kitchen', questionType: 'Kitchen Style Options', questionDescription: '' },
];

/** Without `pictures`, an answer has one that is named like its label, or for a size like its value. */
// prettier-ignore
const ANSWERS: [questionId: number, actualValue: string, displayValue: string, description: string, pictures?: string[]][] = [
  [SIZE, '9x8', `9' x 8'`, 'For one or two people.'],
  [SIZE, '10x9', `10' x 9'`, 'For a small family.'],
  [SIZE, '12x10', `12' x 10'`, 'For a family that cooks every day.'],
  [SIZE, '14x12', `14' x 12'`, 'For a large family.'],
  [SIZE, '16x14', `16' x 14'`, 'For a family that entertains.'],
  [LAYOUT, 'I', 'Straight Kitchen', 'For a compact home with one cook.'],
  [LAYOUT, 'L', 'L Kitchen', 'For a family that wants room for a table.'],
  [LAYOUT, 'II', 'Parallel Kitchen', 'For two people who cook at the same time.'],
  [LAYOUT, 'U Shaped Kitchen', 'U Shaped Kitchen', 'For a household that needs the most storage.'],
  [LAYOUT, 'Straight with Island', 'Straight with Island', 'For an open living room.'],
  [LAYOUT, 'L with Island', 'L with Island', 'For a family that has breakfast in the kitchen.'],
  [LAYOUT, 'U with Island', 'U with Island', 'For a joint family with several cooks.'],
  [THEME, 'Modern', 'Modern', 'For those who like clean lines and bold colours.', ['MODERN 1A', 'MODERN 2', 'MODERN 3', 'MODERN 3A', 'MODERN 4']],
  [THEME, 'Minimalistic', 'Minimalistic', 'For those who want everything out of sight.'],
  [THEME, 'Classical', 'Classical', 'For those who like warm, traditional rooms.', ['CLASSIC 1', 'CLASSIC 2', 'CLASSIC 2A', 'CLASSIC 3']],
  [STYLE, 'Wooden', 'Wooden Finish', 'For a warm and natural home.', ['Wooden 1', 'Wooden 02']],
  [STYLE, 'Matt', 'Matt Finish', 'For a busy family, since it hides fingerprints.', ['MATT 1', 'MATT 2', 'MATT 3']],
  [STYLE, 'Glossy', 'Glossy Finish', 'For a small or dark room, which it brightens.', ['GLOSS 1', 'GLOSS 2', 'GLOSS 3']],
  [STYLE, 'Textures', 'Textured/Patterned Finish', 'For those who want a kitchen with character.', ['TEXTURE 1', 'TEXTURE 2', 'TEXTURE 3', 'TEXTURE 4']],
];

/** The layouts that fit each size, by the answers' ids. */
// prettier-ignore
const LAYOUTS_OF_SIZE = [[6, 7, 8, 9], [6, 7, 8, 9], [6, 7, 8, 9], [8, 9], [10, 11, 12]];

function picture(name: string): Picture {
  const doorFrontColor = environment.doorFronts[name];
  return {
    name,
    url: `${environment.autoProposalPicturesURL}${encodeURIComponent(name)}.png`,
    conf: doorFrontColor ? { door_material: 'BWR', carcass_material: 'BWR', doorFrontColor } : undefined,
  };
}

export const QUESTIONNAIRE: { answers: Answer[]; questionAnswerDependencies: AnswerRule[] } = {
  answers: ANSWERS.map(([questionId, actualValue, displayValue, description, pictures], index) => ({
    id: index + 1,
    questionId,
    actualValue,
    displayValue,
    description,
    imgUrls: (pictures ?? [questionId === SIZE ? actualValue : displayValue]).map(picture),
  })),
  questionAnswerDependencies: LAYOUTS_OF_SIZE.flatMap((layouts, index) =>
    layouts.map((answerId) => ({
      parentQuestionId: SIZE,
      parentAnswerId: index + 1,
      childQuestionId: LAYOUT,
      answerId,
    })),
  ),
};
