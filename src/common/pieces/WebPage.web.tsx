/** A web page inside a screen. */
export const WebPage = ({ uri }: { uri: string }) => <iframe src={uri} style={{ flex: 1, border: 0, width: '100%' }} />;
