namespace Engine;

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
