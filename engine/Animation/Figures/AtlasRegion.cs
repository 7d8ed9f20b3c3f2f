namespace Engine;

/// <summary>A texture with the parts of a figure. Whoever changes its material changes all parts on the page.</summary>
public sealed class AtlasPage(string name, Material? material)
{
    public string Name { get; } = name;

    public Material? Material { get; set; } = material;
}

/// <summary>The place of one part on a page, as fractions of its size.</summary>
public sealed class AtlasRegion(string name, AtlasPage page, Rect uv)
{
    public string Name { get; } = name;

    public AtlasPage Page { get; } = page;

    public Rect Uv { get; } = uv;

    /// <summary>The same place on a page of its own, so that a change of material touches nothing else.</summary>
    public AtlasRegion CopyWithPage() => new(Name, new(Page.Name, Page.Material), Uv);
}
