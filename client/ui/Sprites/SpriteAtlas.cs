namespace Solvane.Tools.PackedSprite;

/// <summary>Many small pictures in one texture, found by name.</summary>
public class SpriteAtlas : ScriptComponent
{
    private bool? isPremultiplied;

    /// <summary>Its main texture holds the pictures.</summary>
    [Stored]
    public Material? Material { get; set; }

    [Stored]
    public List<SpriteData> Sprites { get; private set; } = [];

    /// <summary>Between the pictures, in pixels.</summary>
    [Stored]
    public int Padding { get; set; } = 2;

    public Texture? Texture => Material.Alive()?.MainTexture.Alive();

    /// <summary>Whether the colours are stored multiplied by their opacity. The first answer stays.</summary>
    public bool TrueColor => isPremultiplied ??= Material.Alive()?.Shader.Name.Contains("Premultiplied") ?? false;

    /// <summary>The first one of the name, with its place in the texture of now.</summary>
    public SpriteData? GetSpriteData(string name)
    {
        var entry = Sprites.Find(entry => entry.name == name);
        if (entry is not null && Texture is { } texture)
        {
            var uv = TextureConversionTools.ConvertToTexCoords(entry.Place, texture.Width, texture.Height);
            (entry.u0, entry.v0, entry.u1, entry.v1) = (uv.X, uv.Max.Y, uv.Max.X, uv.Y);
        }

        return entry;
    }

    /// <summary>A new sprite each time.</summary>
    public Sprite? GetSprite(string name)
    {
        if (Texture is not { } texture || GetSpriteData(name) is not { } entry)
        {
            return null;
        }

        var place = entry.Place with { Y = texture.Height - entry.y - entry.height };

        // Atlases are stored with the upper border for the lower edge, and the other way round.
        var border = new Vector4(entry.borderLeft, entry.borderTop, entry.borderRight, entry.borderBottom);
        return new(texture, place, new(0.5f), border: border) { Name = name };
    }

    public void SortAlphabetically() => Sprites.Sort(static (one, other) => string.Compare(one.name, other.name, StringComparison.CurrentCulture));

    public IReadOnlyList<string> GetListOfSprites() => [.. Sprites.Select(static entry => entry.name).Where(static name => !string.IsNullOrEmpty(name))];

    /// <summary>The one that is called just so, or else all whose names hold every word. Case doesn't count.</summary>
    public IReadOnlyList<string> GetListOfSprites(string? match)
    {
        var names = GetListOfSprites();
        if (names.FirstOrDefault(name => name.Equals(match, StringComparison.OrdinalIgnoreCase)) is { } exact)
        {
            return [exact];
        }

        var words = (match ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return [.. names.Where(name => words.All(word => name.Contains(word, StringComparison.OrdinalIgnoreCase)))];
    }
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
