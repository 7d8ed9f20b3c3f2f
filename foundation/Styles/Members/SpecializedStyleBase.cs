namespace Talmet.Quorin.Components.Imprex;

/// <summary>The base of styles whose class knows in a table how each member is copied.</summary>
public abstract class SpecializedStyleBase<TComponent> : StyleBase<TComponent>
    where TComponent : Component
{
    private static readonly Action<TComponent> DoNothing = static _ => { };

    /// <summary>What copies each member from a style's template to a target. The same for all styles of a class.</summary>
    public abstract IReadOnlyDictionary<string, Action<SpecializedStyleBase<TComponent>, TComponent>> Accessors { get; }

    /// <summary>What points each member that refers to an object to the target's own one.</summary>
    public abstract IReadOnlyDictionary<string, Action<SpecializedStyleBase<TComponent>, TComponent>> ReferenceAdjusters { get; }

    protected override Action<TComponent> GetSetterCore(string memberName)
    {
        if (Accessors.TryGetValue(memberName, out var copy))
        {
            return target => copy(this, target);
        }

        Logger.ErrorFormat("{0}({1}) does not define accessor for [{2}]", Source?.Name, $"{GetType().Namespace}.{ContentTypes.NameOf(GetType())}", memberName);
        return DoNothing;
    }

    protected override Action<TComponent>? GetReferenceAdjusterCore(string memberName) =>
        ReferenceAdjusters.TryGetValue(memberName, out var adjust) ? target => adjust(this, target) : null;
}
