/*
 * Shows how the members of one department did in one course. The course comes from the route and
 * the department from the filter, which starts at the user's first department. The header leads to
 * the form that enters scores for the same course and department, and hands it a callback to
 * refresh this list.
 */
import { View } from 'react-native';
import {
  Card,
  Chips,
  CommonStyles,
  constants,
  EmptyRowViewComponent,
  HeadText,
  Line,
  PagedListScreen,
  type Routes,
} from '../../common';
import type { ScoreDTO } from './records';

interface Filters {
  /** One of the user's own. */
  departmentId: number | null;
}

/** The scores of a department's members in one course. */
export class ScoreMgrList extends PagedListScreen<ScoreDTO, Routes['ScoreMgrList'], Filters> {
  override title = '成绩管理';
  override idKey = 'jobUserId' as const;
  override path = '/biz/score';
  override parentKey = 'courseId' as const;
  /**
   * Goes with the single page of 1500 in `requestFilters`: the whole department arrives at once.
   */
  override isPaged = false;

  private departments = constants.loginUser?.portalDepartmentDTOList ?? [];

  override listPath() {
    return `${this.path}/get_same_department_staff_score`;
  }

  /**
   * Reads the login data again instead of `this.departments`, because a subclass's fields are not
   * yet set while the base constructor runs. Without any department the filter is null.
   */
  override initialFilters(): Filters {
    return { departmentId: constants.loginUser?.portalDepartmentDTOList?.[0]?.departmentId ?? null };
  }

  override requestFilters() {
    return { ...this.state.filters, currentPage: 1, pageSize: 1500 };
  }

  /**
   * Takes the department from the state at the time of the tap, so the form opens for the one now
   * chosen.
   */
  private openEntry = () => {
    const { courseId, courseName } = this.params;
    const selDepartmentId = this.state.filters.departmentId;
    this.open('ScoreMgrAdd', { courseId: courseId!, courseName, selDepartmentId, refresh: this.callBackFunction });
  };

  override renderRightItem() {
    return <HeadText text="录成绩" onPress={this.openEntry} />;
  }

  /**
   * The choice of departments appears only from two upwards, as a single one leaves nothing to
   * choose.
   */
  override renderFilters() {
    const options = this.departments.map(({ departmentId, departmentName }) => ({
      value: departmentId,
      label: departmentName,
    }));
    return (
      <>
        <View style={CommonStyles.bodyViewStyle}>
          <Line label="课程名称" value={this.params.courseName} />
        </View>
        {options.length > 1 && <Chips options={options} {...this.filter('departmentId')} />}
      </>
    );
  }

  /**
   * The inherited result decides whether an empty list shows anything at all; only when it gives
   * something is the plain view put in its place.
   */
  override emptyComponent() {
    return super.emptyComponent() && <EmptyRowViewComponent />;
  }

  /** All members stand in one list, which needs no word at its end. */
  override flatListFooterComponent() {
    return this.hasMore() ? super.flatListFooterComponent() : null;
  }

  override renderRow({ staffName, score }: ScoreDTO) {
    return (
      <Card>
        <Line label="学员名称" value={staffName} />
        <Line label="成绩" value={score || null} />
      </Card>
    );
  }
}
