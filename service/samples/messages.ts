import type { Sample } from '../db';
import type { Reminder } from '../messages';
import { brickPlant, college } from './tenants';

export const sampleReminders = (): Sample<Reminder>[] => [
  { messageId: 1, tenantId: brickPlant, messageToUserId: 2, messageFkType: 'B', messageFlag: '1' },
  { messageId: 2, tenantId: brickPlant, messageToUserId: 2, messageFkType: 'A', messageFlag: '0' },
  { messageId: 3, tenantId: brickPlant, messageToUserId: 2, messageFkType: 'D', messageFlag: '0' },
  { messageId: 4, tenantId: brickPlant, messageToUserId: 3, messageFkType: 'B', messageFlag: '0' },
  { messageId: 5, tenantId: college, messageToUserId: 4, messageFkType: 'C', messageFlag: '0' },
];
