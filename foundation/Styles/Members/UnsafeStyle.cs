using System.Reflection;

namespace Talmet.Quorin.Components.Imprex;

/// <summary>
/// A style for whatever component its source is. It reads the members' values once; later changes of the source count
/// after <see cref="StyleBase.ClearCache"/>.
/// </summary>
public sealed class UnsafeStyle : StyleBase<Component>
{
    private static readonly Action<Component> DoNothing = static _ => { };

    public override Type? Type => Source.Alive()?.GetType();

    /// <summary>Writes a member; a reactive property stays and takes the value over.</summary>
    public static void SetValue(object target, PropertyInfo property, object? value)
    {
        if (ImprexHelper.IsReactiveProperty(property.PropertyType))
        {
            SetCell(property.GetValue(target), value);
        }
        else
        {
            property.SetValue(target, value);
        }
    }

    /// <inheritdoc cref="SetValue(object, PropertyInfo, object?)"/>
    public static void SetValue(object target, FieldInfo field, object? value)
    {
        if (ImprexHelper.IsReactiveProperty(field.FieldType))
        {
            SetCell(field.GetValue(target), value);
        }
        else
        {
            field.SetValue(target, value);
        }
    }

    protected override Action<Component> GetSetterCore(string memberName)
    {
        if (ImprexHelper.GetProperty(Type!, memberName) is { } property)
        {
            var value = ImprexHelper.GetValue(Source!, property);
            return target => SetValue(target, property, value);
        }

        if (ImprexHelper.GetField(Type!, memberName) is { } field)
        {
            var value = ImprexHelper.GetValue(Source!, field);
            return target => SetValue(target, field, value);
        }

        Logger.ErrorFormat("{0}({1}) does not have member [{2}]", Source!.Name, ContentTypes.NameOf(Type!), memberName);
        return DoNothing;
    }

    protected override Action<Component>? GetReferenceAdjusterCore(string memberName) => null;

    /// <summary>A target without the reactive property is left alone.</summary>
    private static void SetCell(object? cell, object? value) =>
        cell?.GetType().GetProperty(nameof(ReactiveCell<>.Value))!.SetValue(cell, value);
}
