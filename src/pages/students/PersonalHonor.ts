/*
 * Picks the heading and the résumé field that the base class draws.
 */
import { ResumeTextBase } from './ResumeTextBase';

export class PersonalHonor extends ResumeTextBase {
  override title = '个人荣誉';
  override textKey = 'personalHonor' as const;
}
