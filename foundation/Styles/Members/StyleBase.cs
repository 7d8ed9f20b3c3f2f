namespace Talmet.Quorin.Components.Imprex;

/// <summary>
/// Copies chosen members of a template component onto the component of the same kind of other objects.
/// Stands on an object of a stored source hierarchy; an <see cref="ImprexApplier"/> asks it to apply itself.
/// </summary>
public abstract class StyleBase : ScriptComponent
{
    protected static Logger Logger { get; } = new(nameof(StyleBase));

    /// <summary>Whether a target that lacks the component gets one.</summary>
    [Stored]
    public bool CanAddComponent { get; set; } = true;

    /// <summary>The component class that the style is for.</summary>
    public abstract Type? Type { get; }

    /// <summary>All members that are copied, inherited ones last.</summary>
    public abstract string[] MemberNames { get; }

    /// <summary>Whether the style and all that it is based on have a template component.</summary>
    public abstract bool IsValid { get; }

    public abstract StyleApplyResult Apply(SceneObject target);

    /// <summary>Points copied references to the target's own objects, once every style of a pass is applied.</summary>
    public abstract void AdjustReference(SceneObject target);

    /// <summary>Has the next use read all members anew.</summary>
    public abstract void ClearCache();

    /// <summary>The template component that a member's value comes from, or none.</summary>
    public abstract Component? FindSource(string memberName);

    /// <summary>
    /// Hands the setter the component that stands in the target's hierarchy where the given one stands in the style's.
    /// Without such a component nothing happens.
    /// </summary>
    protected static void AdjustReference<T>(StyleBase style, SceneObject instance, T? target, Action<T> setter)
        where T : Component
    {
        if (ImprexHelper.FindInstanceComponent(style.SceneObject, instance, target) is { } counterpart)
        {
            setter(counterpart);
        }
    }

    /// <inheritdoc cref="AdjustReference{T}"/>
    protected static void AdjustReference(StyleBase style, SceneObject instance, SceneObject? target, Action<SceneObject> setter)
    {
        if (ImprexHelper.FindInstanceObject(style.SceneObject, instance, target) is { } counterpart)
        {
            setter(counterpart);
        }
    }
}

/// <summary>What became of a style on one object.</summary>
public sealed class StyleApplyResult(bool isApplied, Component? target, bool isAddedComponent, bool requireReferenceAdjustment)
{
    public static readonly StyleApplyResult FailedResult = new(false, null, false, false);

    public bool IsApplied { get; } = isApplied;

    /// <summary>The component that was styled.</summary>
    public Component? Target { get; } = target;

    public bool IsAddedComponent { get; } = isAddedComponent;

    public bool RequireReferenceAdjustment { get; } = requireReferenceAdjustment;
}
