/*
 * Lets an enterprise search the students, bookmark or invite them and export a résumé as a PDF.
 * The star and the invitation button come from the base class, while the filters and the export
 * are added here.
 */
import { constants, exportPdfFile, RowButton, SearchBar } from '../../common';
import type { CrStaffDTO } from './records';
import { StudentCard } from './StudentCard';
import { StudentListBase } from './StudentListBase';

interface Filters {
  searchKeyWordThree: string;
}

const unknown = '信息尚未完善';

/** All students of the college, for an enterprise to choose from. */
export class CollegStudentResumeQuery extends StudentListBase<CrStaffDTO, Filters> {
  override title = '简历查询';
  override path = '/biz/cr/staff';

  override initialFilters(): Filters {
    return { searchKeyWordThree: '' };
  }

  /**
   * The enterprise's id goes with the search text, so the request says on whose behalf the
   * students are listed.
   */
  override requestFilters() {
    return { ...this.state.filters, enterpriseId: constants.loginUser?.enterpriseId, qryCollection: 'Y' };
  }

  override renderFilters() {
    return <SearchBar placeholder="搜索姓名/班级/专业" {...this.search('searchKeyWordThree')} />;
  }

  private pdfButton({ staffId }: CrStaffDTO) {
    const icon = require('../../assets/icon/iconfont/export.png');
    // The export takes page keys like a list does, but `staffId` narrows it to this one student.
    const write = () => exportPdfFile('student_my_inter_view', { currentPage: 1, pageSize: 15, staffId });
    return <RowButton text="导出" look="detail" icon={icon} onPress={write} />;
  }

  override renderRow(student: CrStaffDTO) {
    // L is shown as female and any other code as male. A student without a code gets the notice
    // instead of the card's usual label.
    const { staffSex } = student;
    const buttons = (
      <>
        {this.inviteButton(student)}
        {this.pdfButton(student)}
      </>
    );
    return (
      <StudentCard
        student={student}
        list={this}
        star={this.star(student)}
        sex={staffSex ? (staffSex === 'L' ? '女' : '男') : unknown}
        hidesPhone
        buttons={buttons}
      />
    );
  }
}
