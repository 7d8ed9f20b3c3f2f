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

/// <summary>A group of states that is entered through its default state and may be left as a whole.</summary>
internal sealed class ControllerMachine(string name, string path, ControllerMachine? parent)
{
    public string Name { get; } = name;

    public string Path { get; } = path;

    public int PathHash { get; } = Engine.NameHash.Of(path);

    public ControllerMachine? Parent { get; } = parent;

    public ControllerState Default { get; set; } = null!;

    /// <summary>Where it goes on when a state inside exits the machine.</summary>
    public ControllerTransition[] Onward { get; set; } = [];

    public StateBehaviour[] Behaviours { get; set; } = [];

    /// <summary>Whether the other machine is this one or lies inside it.</summary>
    public bool Holds(ControllerMachine? other)
    {
        while (other is not null && other != this)
        {
            other = other.Parent;
        }

        return other is not null;
    }

    /// <summary>This machine and those that it lies in.</summary>
    public IEnumerable<ControllerMachine> Upwards()
    {
        for (var machine = this; machine is not null; machine = machine.Parent)
        {
            yield return machine;
        }
    }
}

internal sealed class ControllerState(string name, ControllerMachine machine, ContentNode node)
{
    public string Name { get; } = name;

    public int NameHash { get; } = Engine.NameHash.Of(name);

    public int PathHash { get; } = Engine.NameHash.Of($"{machine.Path}.{name}");

    public ControllerMachine Machine { get; } = machine;

    public ContentNode Node { get; } = node;

    public AnimationClip? Clip { get; init; }

    public float Speed { get; init; } = 1;

    /// <summary>Begins anywhere in the clip, so that equal objects don't move alike.</summary>
    public bool StartsAnywhere { get; init; }

    /// <summary>The end of the road on purpose.</summary>
    public bool IsFinal { get; init; }

    public ControllerTransition[] Transitions { get; set; } = [];

    public StateBehaviour[] Behaviours { get; set; } = [];

    /// <summary>Whether anything in the controller leads out of this state.</summary>
    public bool HasWayOut { get; set; }

    public bool IsDeadEndReported { get; set; }
}

/// <param name="Target">None leaves the machine.</param>
/// <param name="After">The share of the clip that must have played; none for any moment.</param>
/// <param name="Fade">Seconds in which the new state takes over.</param>
internal sealed record ControllerTransition(ControllerState? Target, ControllerCondition[] Conditions, float? After, float Fade)
{
    public bool UsesTrigger { get; } = Conditions.Any(condition => condition.IsTrigger);
}

internal enum Comparison
{
    Equal,
    NotEqual,
    Greater,
    Less,
}

internal readonly record struct ControllerCondition(int Parameter, Comparison Comparison, float Value, bool IsTrigger)
{
    public bool Holds(float[] values) => Comparison switch
    {
        Comparison.Equal => values[Parameter] == Value,
        Comparison.NotEqual => values[Parameter] != Value,
        Comparison.Greater => values[Parameter] > Value,
        _ => values[Parameter] < Value,
    };
}
