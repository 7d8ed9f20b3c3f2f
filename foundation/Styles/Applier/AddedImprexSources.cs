namespace Talmet.Quorin.Components.Imprex;

/// <summary>The sources that an applier gave to one further down.</summary>
public sealed class AddedImprexSources
{
    [Stored]
    public ImprexApplier? Target { get; set; }

    [Stored]
    public List<SceneObject>? ImprexSources { get; set; }
}
