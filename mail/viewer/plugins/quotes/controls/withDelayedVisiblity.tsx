import { type ComponentType, useLayoutEffect, useState } from "react";

interface DelayProps {
  visible?: boolean | undefined;
  /** Milliseconds. */
  delay?: number | undefined;
}

/** Shows the component late and hides it at once; what is called off in time never shows. */
export function withDelayedVisiblity<Props>(
  Component: ComponentType<Props & DelayProps>,
): ComponentType<Props & DelayProps> {
  return (props) => {
    const { visible = false, delay = 0 } = props;
    const [isDue, setIsDue] = useState(visible);
    useLayoutEffect(() => {
      if (!visible) {
        setIsDue(false);
        return;
      }
      const timer = setTimeout(() => setIsDue(true), delay);
      return () => clearTimeout(timer);
    }, [visible, delay]);
    return <Component {...props} visible={visible && isDue} />;
  };
}
