using System.Reflection;

namespace Talmet.Quorin.Components.Imprex.Generated;

/// <summary>
/// The style of any component class. Its tables follow from the class: they hold each public member that can be read and
/// written, and the value of each stored reactive property. Content files name the style after the component, for
/// example <c>ButtonStyle</c> or <c>TextElementStyle</c>.
/// </summary>
[NamedAfterComponent("Style")]
public sealed class GeneratedStyle<TComponent> : SpecializedStyleBase<TComponent>
    where TComponent : Component
{
    private static readonly Dictionary<string, Action<SpecializedStyleBase<TComponent>, TComponent>> _accessors = [];
    private static readonly Dictionary<string, Action<SpecializedStyleBase<TComponent>, TComponent>> _referenceAdjusters = [];

    static GeneratedStyle()
    {
        var unstyled = typeof(TComponent).GetCustomAttribute<UnstyledMembersAttribute>()?.Names ?? [];
        foreach (var member in StyledMember<TComponent>.All().ExceptBy(unstyled, static member => member.Name))
        {
            if (_accessors.TryAdd(member.Name, member.Copy) && member.IsReference)
            {
                _referenceAdjusters.Add(member.Name, member.AdjustReference);
            }
        }
    }

    public override Type Type => typeof(TComponent);

    public override IReadOnlyDictionary<string, Action<SpecializedStyleBase<TComponent>, TComponent>> Accessors => _accessors;

    public override IReadOnlyDictionary<string, Action<SpecializedStyleBase<TComponent>, TComponent>> ReferenceAdjusters => _referenceAdjusters;
}
