import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { appActions } from "../core/app/actions.ts";
import { Grid } from "../views/grid/Grid.tsx";

/** The desktop calendar. */
export function App() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(appActions.handleAppMount());
  }, [dispatch]);
  return <Grid />;
}

export default App;
