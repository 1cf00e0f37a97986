/*
 * Points ResumeTextBase at the collegeEvaluation text and gives the page its title.
 */
import { ResumeTextBase } from './ResumeTextBase';

export class CollegeEvaluation extends ResumeTextBase {
  override title = '学院评价';
  override textKey = 'collegeEvaluation' as const;
}
