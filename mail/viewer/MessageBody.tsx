import "./MessageBody.css";
import { Component, createRef, type RefObject, useContext } from "react";
import {
  DisplayOptionsContext,
  ExternalsContext,
  MessageDataContext,
  PluginsContext,
  SettingsContext,
} from "./contexts.tsx";
import type { PluginsEngine } from "./PluginsEngine.ts";
import type { PluginData } from "./plugin.ts";
import { WidgetsRoot } from "./WidgetsRoot.tsx";

interface MessageBodyProps {
  className: string;
  /** Receives the body element. */
  innerRef?: RefObject<HTMLDivElement | null>;
}

interface BodyViewProps extends MessageBodyProps, PluginData {
  pluginsEngine: PluginsEngine;
}

/** The element that the plugin engine fills, and the widgets that are drawn into it. */
export function MessageBody(props: MessageBodyProps) {
  const pluginsEngine = useContext(PluginsContext);
  const pluginData: PluginData = {
    messageData: useContext(MessageDataContext),
    externals: useContext(ExternalsContext),
    settings: useContext(SettingsContext),
    displayOptions: useContext(DisplayOptionsContext),
  };
  return pluginsEngine ? (
    <BodyView {...props} {...pluginData} pluginsEngine={pluginsEngine} />
  ) : null;
}

/**
 * Works in the mount and update steps of a class: the framework runs all layout effects before
 * them, hence before the bars above have subscribed to what a processing tells them.
 */
class BodyView extends Component<BodyViewProps> {
  private readonly bodyRef = this.props.innerRef ?? createRef<HTMLDivElement>();
  private readonly widgetsRootRef = createRef<WidgetsRoot>();

  override componentDidMount() {
    this.initMessageBody();
  }

  override componentDidUpdate(previous: BodyViewProps) {
    this.triggerPluginHooks(previous);
    const { mid, body } = this.props.messageData;
    if (mid !== previous.messageData.mid || body !== previous.messageData.body) {
      this.initMessageBody();
    }
  }

  override componentWillUnmount() {
    if (this.bodyRef.current) {
      this.props.pluginsEngine.handleMessageBodyWillUnmount(this.bodyRef.current);
    }
  }

  private initMessageBody() {
    const { pluginsEngine, messageData, externals, settings, displayOptions } = this.props;
    if (this.bodyRef.current && this.widgetsRootRef.current) {
      pluginsEngine.processMessageBody(
        { messageData, externals, settings, displayOptions },
        this.bodyRef.current,
        this.widgetsRootRef.current,
      );
    }
  }

  /** The plugins hear of a change while the old body still stands. */
  private triggerPluginHooks({ pluginsEngine, ...previous }: BodyViewProps) {
    const { messageData, settings, displayOptions } = this.props;
    if (messageData !== previous.messageData) {
      pluginsEngine.handleMessageDataUpdate(messageData);
    }
    if (settings !== previous.settings) {
      pluginsEngine.handleSettingsUpdate(settings);
    }
    if (displayOptions !== previous.displayOptions) {
      pluginsEngine.handleDisplayOptionsUpdate(displayOptions);
    }
  }

  override render() {
    const { className, pluginsEngine } = this.props;
    return (
      <>
        <div ref={this.bodyRef} className={`MessageBody_body_pmf3j ${className}`} />
        <WidgetsRoot ref={this.widgetsRootRef} pluginsEngine={pluginsEngine} />
      </>
    );
  }
}
