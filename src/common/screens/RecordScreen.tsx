import type { ReactNode } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { CommonStyles, red } from '../pieces/CommonStyles';
import { EmptyListComponent, LoadFailed } from '../pieces/listPieces';
import { Screen } from './Screen';

interface State<Row> {
  record?: Row;
  hasFailed?: boolean;
}

/** Shows one record, which it asks for when it opens. */
export abstract class RecordScreen<
  Row extends object,
  Params = unknown,
  Options extends object = object,
> extends Screen<Params, State<Row>, Options> {
  abstract title: string;
  /** Where the record comes from. */
  abstract path: string;

  override state: State<Row> = {};

  /** Tells the server which record it is; null asks for none. */
  abstract getBody(): object | null;
  abstract renderRecord(record: Row): ReactNode;

  /** What stays in view above the part that scrolls. */
  renderTop(_record: Row): ReactNode {
    return null;
  }

  /** What stays in view below the part that scrolls. */
  renderFoot(): ReactNode {
    return null;
  }

  override componentDidMount() {
    super.componentDidMount();
    this.loadRecord();
  }

  /** Forms that change the record get it as `refresh`. */
  loadRecord = () => {
    const body = this.getBody();
    if (!body) return;
    this.setState({ hasFailed: false });
    this.fetchData<Row>(
      this.path,
      body,
      (record) => this.setState({ record }),
      (reply) => {
        if (reply) this.showFailure(reply);
        this.setState({ hasFailed: true });
      },
    );
  };

  renderContent(): ReactNode {
    const { record, hasFailed } = this.state;
    if (!this.getBody()) return <EmptyListComponent />;
    return (
      <>
        {hasFailed && <LoadFailed onRetry={this.loadRecord} />}
        {record && this.renderRecord(record)}
        {!record && !hasFailed && <ActivityIndicator size="large" color={red} style={styles.waiting} />}
      </>
    );
  }

  override render() {
    const { record } = this.state;
    return this.renderPage(
      this.title,
      <>
        {record && <View style={CommonStyles.readableViewStyle}>{this.renderTop(record)}</View>}
        <ScrollView contentContainerStyle={CommonStyles.readableViewStyle}>{this.renderContent()}</ScrollView>
        {this.renderFoot()}
      </>,
    );
  }
}

const styles = StyleSheet.create({ waiting: { margin: 40 } });
