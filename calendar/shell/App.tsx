import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { appActions } from "../core/app/actions.ts";
import { GridRoute } from "./GridRoute.tsx";

/** The desktop calendar. */
export function App() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(appActions.handleAppMount());
  }, [dispatch]);
  return <GridRoute />;
}

export default App;
