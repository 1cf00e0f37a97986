/*
 * Shows the majors as cards, and names the form that adds or changes one.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { CollegProfessionalDTO } from './records';

export class CollegProfessionalList extends PagedListScreen<CollegProfessionalDTO> {
  override title = '专业管理';
  override noun = '专业';
  override idKey = 'professionalId' as const;
  override path = '/biz/colleg/professional';
  override formRoute = 'CollegProfessionalAdd' as const;

  /**
   * The abbreviation is optional in the form, so a major without one shows its full name there.
   * Null and an empty text are treated alike.
   */
  override renderRow(major: CollegProfessionalDTO) {
    return (
      <Card buttons={this.rowButtons(major)}>
        <Line label="专业名称" value={major.professionalName} />
        <Line label="专业简称" value={major.professionalAbbreviation || major.professionalName} />
        <Line label="排序" value={major.professionalSort} />
      </Card>
    );
  }
}
