namespace Engine;

/// <summary>States of which one plays at a time. Later layers lie over earlier ones.</summary>
internal sealed class ControllerLayer(string name, float weight, ControllerMachine root, ControllerState[] states, ControllerTransition[] fromAny)
{
    private readonly Dictionary<int, ControllerState> byHash = IndexOf(states);

    public string Name { get; } = name;

    public float Weight { get; } = weight;

    public ControllerMachine Root { get; } = root;

    public ControllerState[] States { get; } = states;

    /// <summary>Tested in every state.</summary>
    public ControllerTransition[] FromAny { get; } = fromAny;

    public IEnumerable<StateBehaviour> Behaviours =>
        States.SelectMany(state => state.Behaviours).Concat(States.SelectMany(state => state.Machine.Upwards()).Distinct().SelectMany(machine => machine.Behaviours));

    /// <summary>The state with this hash of its full path or, failing that, of its name.</summary>
    public ControllerState? Find(int hash) => byHash.GetValueOrDefault(hash);

    private static Dictionary<int, ControllerState> IndexOf(ControllerState[] states)
    {
        var index = states.ToDictionary(state => state.PathHash);
        foreach (var state in states)
        {
            index.TryAdd(state.NameHash, state);
        }

        return index;
    }
}
