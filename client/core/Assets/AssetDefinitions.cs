using System.Text.RegularExpressions;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Core;

/// <summary>
/// The assets that code asks for by name. Those of bundles are called "bundle/path below its folder", such as
/// "effects_quiz/VfxQuizCorrect", the others by their path among the resources, such as "Spine/Avatar/Avatar".
/// </summary>
public static partial class AssetDefinitions
{
    private static readonly Dictionary<string, IQuorinDynamicAsset> byName = Read();

    /// <summary>In the order of the table, bundles first.</summary>
    public static IReadOnlyCollection<IQuorinDynamicAsset> All => byName.Values;

    /// <summary>One asset, as a sprite, a material or a template. Fails if the table doesn't know it as such.</summary>
    public static QuorinDynamicAsset<T> Get<T>(string name)
        where T : class => byName.GetValueOrDefault(name) as QuorinDynamicAsset<T>
            ?? throw new KeyNotFoundException($"There is no {typeof(T).Name} '{name}' among the asset definitions.");

    private static Dictionary<string, IQuorinDynamicAsset> Read()
    {
        var found = new Dictionary<string, IQuorinDynamicAsset>();
        var (bundle, folder) = ("", "");
        foreach (var line in Resources.Load<string>("AssetDefinitions")!.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (line[0] == '#')
            {
                continue;
            }

            if (FolderLine().Match(line) is { Success: true } match)
            {
                (bundle, folder) = (match.Groups["bundle"].Value, match.Groups["folder"].Value);
                continue;
            }

            var (file, name) = line.Split(" = ") is [var first, var second] ? (first, second) : (line, null);
            var asset = Create(bundle, folder + file, name);
            found.Add(bundle.Length == 0 ? asset.ResourcePath : $"{bundle}/{Path.ChangeExtension(file, null)}", asset);
        }

        return found;
    }

    private static IQuorinDynamicAsset Create(string bundle, string path, string? name) => Path.GetExtension(path) switch
    {
        ".prefab" => Create<SceneObject>(bundle, path, name),
        ".mat" => Create<Material>(bundle, path, name),
        _ => Create<Sprite>(bundle, path, name),
    };

    private static QuorinDynamicAsset<T> Create<T>(string bundle, string path, string? name)
        where T : class => bundle.Length == 0
            ? new() { AssetName = Path.GetFileNameWithoutExtension(path), AssetPath = path }
            : new()
            {
                AssetType = QuorinDynamicAssetType.AssetBundle,
                AssetName = name ?? NoIdentifier().Replace(Path.ChangeExtension(path, null), "_"),
                AssetBundleName = bundle,
                AssetPath = path,
            };

    [GeneratedRegex(@"^(\[(?<bundle>.+)\])? ?(?<folder>(Assets/.*/)?)$")]
    private static partial Regex FolderLine();

    [GeneratedRegex(@"\W")]
    private static partial Regex NoIdentifier();
}
