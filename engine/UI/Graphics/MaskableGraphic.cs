namespace Engine;

/// <summary>A graphic that masks above it cut.</summary>
public abstract class MaskableGraphic : Graphic
{
    private EventList<bool>? cullStateChanged;

    [Stored]
    public bool Maskable
    {
        get;
        set
        {
            field = value;
            SceneObject.MarkTreeChanged();
        }
    } = true;

    /// <summary>Raised with true when a rectangular mask hides the whole graphic, and with false when it shows again.</summary>
    public EventList<bool> OnCullStateChanged
    {
        get => cullStateChanged ??= new();
        set => cullStateChanged = value;
    }

    internal void SetCulled(bool isCulled) => cullStateChanged?.Invoke(isCulled);
}
