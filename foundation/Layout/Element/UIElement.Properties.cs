using Talmet.Quorin.Components.UI.Controls;

namespace Talmet.Quorin.Components.UI;

/// <summary>What others keep on an element: settings that a panel reads from its children, and scratch values of the layout.</summary>
public partial class UIElement
{
    private static readonly Dictionary<string, UIElement> NamedElements = [];

    private static readonly SharedSizeProperty SharedSizeView = new();

    [Stored]
    private List<UIProperty>? _attachedProperties;

    /// <summary>Lets content files write <c>Dock="Left"</c>; becomes an attached property.</summary>
    [Stored]
    private Dock? dock;

    /// <summary>Lets content files write <c>SharedSize="header"</c>; becomes an attached property.</summary>
    [Stored]
    private string? sharedSize;

    private Dictionary<string, UIProperty>? runtimeProperties;
    private UnclippedDesiredSizeProperty? unclippedDesiredSize;
    private string? registeredName;

    /// <summary>What the element wanted, margins included, while it has to be cut; otherwise none.</summary>
    internal Size? UnclippedDesiredSize => unclippedDesiredSize?.Value;

    /// <summary>Setting a list that says the same as the present one changes nothing.</summary>
    public List<UIProperty> AttachedProperties
    {
        get
        {
            AdoptShortForms();
            return _attachedProperties ??= [];
        }
        set
        {
            if (_attachedProperties is { } present && value?.Count == present.Count
                && present.Zip(value).All(static pair => pair.First.Key == pair.Second.Key && pair.First.Value == pair.Second.Value))
            {
                return;
            }

            _attachedProperties = value;
            InvalidateMeasure(true);
        }
    }

    /// <summary>The living element that was last arranged under a shared-size name, or none.</summary>
    public static UIElement? GetElement(string name) => NamedElements.GetValueOrDefault(name);

    /// <summary>Typed access to an attached property, or none. Writing the result writes what is stored.</summary>
    public T? GetProperty<T>(Func<T> factory)
        where T : UIProperty => GetProperty(false, factory);

    /// <summary>The same for the scratch values of the layout, if asked.</summary>
    public T? GetProperty<T>(bool runtime, Func<T> factory)
        where T : UIProperty
    {
        if (runtime && typeof(T) == typeof(UnclippedDesiredSizeProperty))
        {
            return (T?)(UIProperty?)unclippedDesiredSize;
        }

        var stored = runtime ? runtimeProperties?.GetValueOrDefault(UIProperty.GetKey(typeof(T))) : FindAttached(UIProperty.GetKey(typeof(T)));
        if (stored is null)
        {
            return null;
        }

        var view = factory();
        view.Source = stored;
        return view;
    }

    /// <summary>Attaches a property, or gives its value to the one of its kind. The layout isn't renewed for it.</summary>
    public void SetProperty<T>(T property)
        where T : UIProperty => SetProperty(property, false);

    public bool RemoveProperty<T>(T property)
        where T : UIProperty => RemoveProperty(property, false);

    public bool RemoveProperty<T>(T property, bool runtime)
        where T : UIProperty
    {
        if (!runtime)
        {
            return AttachedProperties.Remove(property.Source ?? property);
        }

        if (property is UnclippedDesiredSizeProperty)
        {
            var wasThere = unclippedDesiredSize is not null;
            unclippedDesiredSize = null;
            return wasThere;
        }

        return runtimeProperties?.Remove(property.Key) == true;
    }

    protected void SetProperty<T>(T property, bool runtime)
        where T : UIProperty
    {
        if (property is UnclippedDesiredSizeProperty size && runtime)
        {
            unclippedDesiredSize = size;
        }
        else if ((runtime ? runtimeProperties?.GetValueOrDefault(property.Key) : FindAttached(property.Key)) is { } present)
        {
            present.Value = property.Value;
        }
        else if (runtime)
        {
            (runtimeProperties ??= []).Add(property.Key, property);
        }
        else
        {
            AttachedProperties.Add(property);
        }
    }

    /// <summary>Makes an element known by name, above all to the placeholders that stand for it.</summary>
    private static void RegisterElement(string name, UIElement element)
    {
        NamedElements[name] = element;
        Logger.VerboseFormat("RegisterElement: {0}", name);
        foreach (var placeholder in Placeholder.GetPlaceholders(name))
        {
            placeholder.SetTarget(element, true);
        }

        if (element.registeredName != name)
        {
            element.registeredName = name;
            element.LifetimeDisposables.Add(Disposable.Create(name, static name => NamedElements.Remove(name)));
        }
    }

    private void RegisterSharedSize()
    {
        if (GetProperty(static () => SharedSizeView)?.Value is { Length: > 0 } name)
        {
            RegisterElement(name, this);
        }
    }

    private UIProperty? FindAttached(string key)
    {
        AdoptShortForms();
        if (_attachedProperties is { } properties)
        {
            foreach (var property in properties)
            {
                if (property.Key == key)
                {
                    return property;
                }
            }
        }

        return null;
    }

    private void AdoptShortForms()
    {
        if (dock is { } side)
        {
            dock = null;
            DockPanel.SetDock(this, side);
        }

        if (sharedSize is { } name)
        {
            sharedSize = null;
            SetProperty(new SharedSizeProperty { Value = name });
        }
    }

    /// <summary>What the element wanted when it had to be cut; kept by the layout while that is so.</summary>
    public sealed class UnclippedDesiredSizeProperty : UIProperty<Size>
    {
        public override Size Value { get; set; }
    }

    /// <summary>The name under which placeholders find the element.</summary>
    public sealed class SharedSizeProperty : UIProperty<string>;
}
