namespace Solvane.Tools.PackedSprite;

/// <summary>A picture of an atlas under the name by which code asks for it.</summary>
public sealed class SpriteData
{
    public string name = "Sprite";
    public Sprite? sprite;
}

/// <summary>Sprites by name, for templates that choose among them.</summary>
public class SpriteAtlas : ScriptComponent
{
    [Stored]
    public List<SpriteData> Sprites { get; private set; } = [];

    [Stored]
    public Material? Material { get; set; }

    /// <summary>The first one of the name.</summary>
    public SpriteData? GetSpriteData(string name) => Sprites.Find(entry => entry.name == name);

    public Sprite? GetSprite(string name) => GetSpriteData(name)?.sprite;

    public IReadOnlyList<string> GetListOfSprites() => [.. Sprites.Select(static entry => entry.name).Where(static name => name.Length > 0)];
}

/// <summary>Shows a picture of an atlas that a subclass chooses; nothing at all if it chooses none.</summary>
public abstract class SpriteAtlasImage : ScriptComponent
{
    [Stored]
    public Image Image { get; private set; } = null!;

    [Stored]
    public SpriteAtlas Atlas { get; private set; } = null!;

    public void SetImage(string? imageName)
    {
        Image.Sprite = string.IsNullOrEmpty(imageName) ? null : Atlas.GetSprite(imageName);
        SetActive(!string.IsNullOrEmpty(imageName));
    }

    protected abstract string? GetImageName();

    protected override void OnAwake() => SetImage(GetImageName());

    private void SetActive(bool state)
    {
        if (GetComponent<Talmet.Quorin.Components.UI.UIElement>() is { } element)
        {
            element.Visibility.Value = state ? Talmet.Quorin.Components.UI.Visibility.Visible : Talmet.Quorin.Components.UI.Visibility.Collapsed;
        }
        else
        {
            SceneObject.SetActive(state);
        }
    }
}
