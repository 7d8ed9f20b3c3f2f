namespace Talmet.Quorin.Components.Imprex;

/// <summary>The slots into which a screen puts its own content.</summary>
public enum ImprexContentIdentifier
{
    MainContent = 0,
    SubContent1 = 1,
    SubContent2 = 2,
    SubContent3 = 3,
}

/// <summary>Marks a source object whose counterpart is a slot. What a slot holds survives every change of pattern.</summary>
public sealed class ContentMarker : ScriptComponent
{
    [Stored]
    public ImprexContentIdentifier ContentIdentifier { get; set; }
}

/// <summary>A slot that the last pass of an applier found or made.</summary>
public sealed class ImprexContent
{
    [Stored]
    public SceneObject? ContentInstance { get; set; }

    [Stored]
    public ImprexContentIdentifier ContentIdentifier { get; set; }
}
