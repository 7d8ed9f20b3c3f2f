namespace Solvane.Quorin.Features.Effect;

/// <summary>The place of an effect on a fighter.</summary>
public enum GeneratePosition
{
    Center = 0,
    Bottom = 1,
    Face = 2,
    Front = 3,
    None = 4,
}

/// <summary>Whether an effect appears where that place is now, where it was at rest, or stays with it.</summary>
public enum PositionTiming
{
    Current = 0,
    Initial = 1,
    Follow = 2,
}

/// <summary>How far in front an effect is drawn.</summary>
public enum Priority
{
    Front = 0,
    Foreground = 1,
    Behind = 2,
    OnActor = 3,
}

/// <summary>How an effect wants to be put on a fighter.</summary>
public sealed class ActorEffectSettings : ScriptComponent
{
    [Stored]
    public GeneratePosition GeneratePosition { get; private set; }

    [Stored]
    public PositionTiming PositionTiming { get; private set; }

    [Stored]
    public Priority Priority { get; private set; }

    /// <summary>Turns the effect with the fighter.</summary>
    [Stored]
    public bool UseRotation { get; private set; }

    /// <summary>The scale on small enemies.</summary>
    [Stored]
    public float ScaleS { get; private set; } = 1;

    [Stored]
    public float ScaleM { get; private set; } = 1;

    [Stored]
    public float ScaleL { get; private set; } = 1;

    [Stored]
    public float ScaleAvatar { get; private set; } = 1;

    /// <summary>Keeps the effect as it is when the fighter turns round.</summary>
    [Stored]
    public bool IgnoreFlip { get; private set; }
}

/// <summary>How an effect flies from one fighter to another.</summary>
public sealed class InterActorEffectSettings : ScriptComponent
{
    [Stored]
    public GeneratePosition StartPosition { get; private set; }

    [Stored]
    public GeneratePosition EndPosition { get; private set; }

    [Stored]
    public Priority Priority { get; private set; }

    [Stored]
    public AnimationCurve ForwardCurve { get; private set; } = new();

    [Stored]
    public float MoveSeconds { get; private set; } = 1;
}

public static class ActorEffectSettionsExtentions
{
    /// <summary>The sorting order that an effect gets on a fighter.</summary>
    public static int GetEffectOrderInLayer(this ActorEffectSettings? settings, int actorSortingOrder) =>
        (settings.Alive()?.Priority ?? Priority.Front).GetEffectOrderInLayer(actorSortingOrder);

    public static int GetEffectOrderInLayer(this Priority priority, int actorSortingOrder) => priority switch
    {
        Priority.Behind => 1000,
        Priority.Foreground => 5000,
        Priority.OnActor => actorSortingOrder,
        _ => 3000,
    };
}
