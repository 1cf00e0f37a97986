import type { StandardType } from './records';

interface InspectionType {
  standardType: StandardType;
  word: string;
}

/** The two types of inspection, by the word in their route names. */
const types: { [route: string]: InspectionType } = {
  Internal: { standardType: 'I', word: '自检' },
  External: { standardType: 'E', word: '检验' },
};

export const inspectionOf = (route: string) => types[/Internal|External/.exec(route)![0]];
