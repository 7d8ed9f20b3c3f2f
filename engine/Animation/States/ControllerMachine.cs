namespace Engine;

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
