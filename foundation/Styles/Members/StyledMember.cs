/*
 * Turns one property or field of a component class into compiled delegates that copy it from a
 * style's template to a target and repoint references. All picks the members that can be written,
 * Copy assigns the value, and AdjustReference then swaps a reference for its counterpart around
 * the target. Each delegate is built as an expression tree at its first call and kept in the
 * instance.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace Talmet.Quorin.Components.Imprex;

/// <summary>One member that styles of a component class can copy. The code that does it is made with the first use.</summary>
internal sealed class StyledMember<TComponent>(MemberInfo member, Type type)
    where TComponent : Component
{
    /// <summary>
    /// Expression trees match parameters by identity, not by name, so bodies and lambdas must use
    /// these same two objects.
    /// </summary>
    private static readonly ParameterExpression Style = Expression.Parameter(typeof(SpecializedStyleBase<TComponent>), "style");
    private static readonly ParameterExpression Target = Expression.Parameter(typeof(TComponent), "target");
    /// <summary>
    /// Evaluated inside the compiled body at each call, so a delegate isn't tied to one style or
    /// template.
    /// </summary>
    private static readonly Expression Source = Expression.Property(Style, nameof(StyleBase<>.Source));

    private Action<SpecializedStyleBase<TComponent>, TComponent>? copy;
    private Action<SpecializedStyleBase<TComponent>, TComponent>? adjust;

    public string Name => member.Name;

    /// <summary>Whether the member points to an object that may have a counterpart around the target.</summary>
    public bool IsReference => (type == typeof(SceneObject) || typeof(Component).IsAssignableFrom(type)) && !member.IsDefined(typeof(TemplateReferenceAttribute));

    /// <summary>Those of the derived class first.</summary>
    public static IEnumerable<StyledMember<TComponent>> All()
    {
        foreach (var property in ImprexHelper.GetProperties(typeof(TComponent)))
        {
            // GetSetMethod finds public setters only. A stored cell needs none, as just its Value
            // is assigned.
            if (property.GetSetMethod() is not null || IsStoredCell(property.PropertyType))
            {
                yield return new(property, property.PropertyType);
            }
        }

        foreach (var field in ImprexHelper.GetFields(typeof(TComponent)))
        {
            if (!field.IsInitOnly || IsStoredCell(field.FieldType))
            {
                yield return new(field, field.FieldType);
            }
        }
    }

    public void Copy(SpecializedStyleBase<TComponent> style, TComponent target) => (copy ??= MakeCopy())(style, target);

    public void AdjustReference(SpecializedStyleBase<TComponent> style, TComponent target) => (adjust ??= MakeAdjuster())(style, target);

    private static bool IsStoredCell(Type type) => typeof(IStoredCell).IsAssignableFrom(type);

    /// <summary>Stored reactive properties stay, with all who watch them, and take the value over.</summary>
    private Action<SpecializedStyleBase<TComponent>, TComponent> MakeCopy()
    {
        Expression from = Expression.MakeMemberAccess(Source, member);
        Expression to = Expression.MakeMemberAccess(Target, member);
        // A cell gives target.Member.Value = style.Source.Member.Value, other members
        // target.Member = style.Source.Member.
        if (IsStoredCell(type))
        {
            (from, to) = (Expression.Property(from, nameof(ReactiveCell<>.Value)), Expression.Property(to, nameof(ReactiveCell<>.Value)));
        }

        return Compile(Expression.Assign(to, from));
    }

    private Action<SpecializedStyleBase<TComponent>, TComponent> MakeAdjuster()
    {
        var counterpart = Expression.Parameter(type, "counterpart");
        // Captures the outer target, so the setter writes to the object of the current call.
        var set = Expression.Lambda(
            typeof(Action<>).MakeGenericType(type), Expression.Assign(Expression.MakeMemberAccess(Target, member), counterpart), counterpart);
        // The search starts from the template's reference, not from the target's copy. Null type
        // arguments select the overload for SceneObject, [type] the generic one, which accepts
        // components only.
        return Compile(Expression.Call(
            typeof(StyleBase), nameof(AdjustReference), type == typeof(SceneObject) ? null : [type],
            Style, Expression.Property(Target, nameof(Component.SceneObject)), Expression.MakeMemberAccess(Source, member), set));
    }

    private static Action<SpecializedStyleBase<TComponent>, TComponent> Compile(Expression body) =>
        Expression.Lambda<Action<SpecializedStyleBase<TComponent>, TComponent>>(body, Style, Target).Compile();
}
