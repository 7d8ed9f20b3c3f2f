/*
 * Holds the source lists that StylePass hands to nested appliers and that ImprexHelper follows
 * when it expands a root source.
 */
namespace Talmet.Quorin.Components.Imprex;

/// <summary>Further sources for the counterpart of a source object: some for every pattern, some for one.</summary>
public sealed class SubImprexSettings : ScriptComponent
{
    [Stored]
    public List<SceneObject>? IntersectionImprexSources { get; set; }

    [Stored]
    public List<SceneObject>? PrimaryImprexSources { get; set; }

    [Stored]
    public List<SceneObject>? SecondaryImprexSources { get; set; }

    [Stored]
    public List<SceneObject>? TertiaryImprexSources { get; set; }

    /// <summary>
    /// Shared sources come first, then those of the pattern. A missing list counts as empty, an
    /// unknown pattern yields the shared ones alone, and a source in both lists appears twice.
    /// </summary>
    public IEnumerable<SceneObject> GetImprexSources(ImprexPattern imprexPattern)
    {
        var own = imprexPattern switch
        {
            ImprexPattern.Primary => PrimaryImprexSources,
            ImprexPattern.Secondary => SecondaryImprexSources,
            ImprexPattern.Tertiary => TertiaryImprexSources,
            _ => null,
        };
        return (IntersectionImprexSources ?? []).Concat(own ?? []);
    }
}
