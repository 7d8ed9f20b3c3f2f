/*
 * Walks the ways of a finished layer from its default state and logs a warning for each state that
 * is lost or a dead end, without stopping the load.
 */
namespace Engine;

/// <summary>Finds mistakes in the ways of a controller.</summary>
internal static class LostStates
{
    /// <summary>Names states that nothing leads to, and those that nothing leads out of though nobody meant it.</summary>
    public static void Report(ControllerLayer layer)
    {
        var reached = new HashSet<ControllerState>();
        var open = new Stack<ControllerState>([layer.Root.Default]);
        var machines = layer.States.Select(state => state.Machine).SelectMany(machine => machine.Upwards()).Distinct().ToArray();
        foreach (var way in machines.SelectMany(machine => machine.Onward).Concat(layer.FromAny))
        {
            // These targets count as reached without asking whether their source is.
            open.Push(way.Target ?? layer.Root.Default);
        }

        while (open.TryPop(out var state))
        {
            // Add refuses a state seen before, so circles end.
            if (reached.Add(state))
            {
                foreach (var way in state.Transitions)
                {
                    // Onward ways of machines are on the stack already, so leaving adds only a
                    // default.
                    open.Push(way.Target ?? state.Machine.Parent?.Default ?? layer.Root.Default);
                }
            }
        }

        foreach (var state in layer.States)
        {
            if (!reached.Contains(state))
            {
                Log.Warning(state.Node.Error($"Nothing leads to the state '{state.Name}'.").Message);
            }
            else if (layer.States.Length > 1 && !state.HasWayOut && !state.IsFinal)
            {
                // Error is only used for its text; nothing is thrown.
                Log.Warning(state.Node.Error($"Nothing leads out of the state '{state.Name}', and it isn't marked as final.").Message);
            }
        }
    }
}
