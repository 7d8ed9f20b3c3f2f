using System.Globalization;

namespace Engine.Drawing;

/// <summary>
/// Reads materials such as <c>&lt;Material shader="UI/Glow" keywords="A, B" _Multiple="1.5" _MaskTex="Textures/Mask"/&gt;</c>:
/// a value is a number, up to four of them, a colour or the path of a texture.
/// </summary>
internal static class MaterialFile
{
    public static Material Read(ContentFile file)
    {
        var node = ContentNode.Read(file);
        var name = node.Require("shader");
        var shader = Shader.Find(name) ?? throw node.Error($"There is no shader '{name}'.{Nearest.Hint(name, Shader.Names)}");
        var material = new Material(shader) { Name = Path.GetFileName(file.Path) };
        foreach (var (key, value) in node.Attributes)
        {
            if (key == "keywords")
            {
                Array.ForEach(value.Split(',', StringSplitOptions.TrimEntries), material.EnableKeyword);
            }
            else if (key != "shader")
            {
                SetValue(material, node, key, value);
            }
        }

        return material;
    }

    private static void SetValue(Material material, ContentNode node, string name, string text)
    {
        if (!material.HasProperty(name) && name != Material.MainTextureName)
        {
            throw node.Error($"Shader '{material.Shader.Name}' has no value '{name}'.");
        }

        if (Color.TryParse(text, CultureInfo.InvariantCulture, out var color))
        {
            material.SetColor(name, color);
        }
        else if (float.TryParse(text, CultureInfo.InvariantCulture, out var number))
        {
            material.SetFloat(name, number);
        }
        else
        {
            material.SetTexture(name, node.File.Folder.Load<Texture>(text) ?? throw node.Error($"There is no texture '{text}'."));
        }
    }
}
