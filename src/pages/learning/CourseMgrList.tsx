/*
 * Lists courses of one scene at a time, 'D' for digital or 'T' for training, with a switch beside
 * the usual right-hand item. The scene lives in the filters, and `isTraining` reads it from there
 * to decide whether level filters and level lines appear. The scene and level also travel to the
 * form, so a new course starts from what the list shows.
 */
import { StyleSheet, Switch, View } from 'react-native';
import { Card, getSuccessToastOpts, Line, showToast } from '../../common';
import { CourseLevelListBase, type LevelFilters } from './CourseLevelListBase';
import type { CourseDTO } from './records';

interface Filters extends LevelFilters {
  scene: CourseDTO['scene'];
}

/** The digital courses by their levels, or the training courses. */
export class CourseMgrList extends CourseLevelListBase<CourseDTO, Filters> {
  override title = '课程管理';
  override idKey = 'courseId' as const;
  override path = '/biz/course';
  override formRoute = 'CourseMgrAdd' as const;

  override initialFilters(): Filters {
    return { ...super.initialFilters(), scene: 'D' };
  }

  private get isTraining() {
    return this.state.filters.scene === 'T';
  }

  private switchScene = () => {
    // Both this line and the next read `isTraining` before the filter changes: at 'T' the toast
    // names digital courses and the filter turns to 'D'.
    showToast(getSuccessToastOpts(`已切换为${this.isTraining ? '数字化' : '培训'}课程`));
    this.applyFilters({ scene: this.isTraining ? 'D' : 'T' });
  };

  /** The footer alone tells the end. */
  override reachLastPage() {}

  override deleteQuestion() {
    return '您确定要删除吗？';
  }

  override formParams(course?: CourseDTO) {
    // An existing course opens with its own scene, and the filter's scene serves just for a row
    // that has none.
    const { scene, courseLevel } = this.state.filters;
    // The rows on show can be older than the switch.
    if (course) return { courseId: course.courseId, scene: course.scene ?? scene };
    // No chosen level is null here but 'all' on the route; the form turns 'all' back into null.
    return { scene, selCourseLevelCode: courseLevel ?? 'all' };
  }

  override renderRightItem() {
    return (
      <View style={styles.items}>
        <Switch accessibilityLabel="培训课程" value={this.isTraining} onValueChange={this.switchScene} />
        {super.renderRightItem()}
      </View>
    );
  }

  override renderFilters() {
    return !this.isTraining && super.renderFilters();
  }

  override renderRow(course: CourseDTO) {
    return (
      <Card buttons={this.rowButtons(course)}>
        <Line label="课程名称" value={course.courseName} />
        <Line label="排序" value={course.courseSort} />
        {!this.isTraining && <Line label="所属职级" value={course.courseLevelName} />}
      </Card>
    );
  }
}

const styles = StyleSheet.create({ items: { flexDirection: 'row', alignItems: 'center', gap: 12 } });
