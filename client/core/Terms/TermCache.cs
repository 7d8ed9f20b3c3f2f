using System.Text.Json;
using Talmet.IO;

namespace Solvane.Quorin.Features.Terms;

/// <summary>The game's fixed texts, from one built-in file for each category.</summary>
public sealed class TermCache
{
    public const int EmptyTermID = -1;
    public const string AssetPath = "Term";

    private static readonly JsonSerializerOptions fileOptions = new() { IncludeFields = true };

    private readonly Dictionary<TermCategory, List<TermInfo>> termInfos = [];

    private TermCache()
    {
    }

    public static TermCache Instance { get; } = new();

    /// <summary>Reads all files, again if it has done so before.</summary>
    public void Load()
    {
        termInfos.Clear();
        foreach (var category in Enum.GetValues<TermCategory>().Where(category => category != TermCategory.None))
        {
            termInfos[category] = Build(category, Load(category.ToString()));
        }
    }

    /// <summary>The texts of one file by id; none if there is no such file.</summary>
    public static Dictionary<int, string> Load(string fileName)
    {
        var path = $"{AssetPath}/{fileName}";
        var json = Resources.Load<string>(path);
        Resources.Folder.Forget(path);
        return json is null ? [] : LoadFromJson(json).ToDictionary(info => info.Id, info => info.Text);
    }

    public static TermInfo[] LoadFromJson(string json) => JsonSerializer.Deserialize<TermInfo.Container>(json, fileOptions)!.Terms;

    /// <summary>Writes one entry of a term file, with a text for each language.</summary>
    public static void WriteTo(TinyJsonWriter writer, int id, string name, IEnumerable<KeyValuePair<string, string>> texts)
    {
        writer.WriteStartObject();
        writer.WritePropertyName("Id");
        writer.WriteValue(id);
        writer.WritePropertyName("Name");
        writer.WriteValue(name);
        foreach (var (language, text) in texts)
        {
            writer.WritePropertyName(language.Replace('-', '_'));
            writer.WriteValue(text);
        }

        writer.WriteEndObject();
    }

    /// <summary>The entries of a category in the order of its file; none before <see cref="Load()"/>.</summary>
    public IReadOnlyList<TermInfo>? GetTerms(TermCategory category) => termInfos.GetValueOrDefault(category);

    /// <summary>The text; empty while the category isn't loaded, none if it has no such text.</summary>
    public string? GetTerm(TermCategory category, int identifier)
    {
        if (!termInfos.TryGetValue(category, out var infos))
        {
            return "";
        }

        foreach (var info in infos)
        {
            if (info.Id == identifier)
            {
                return info.Text;
            }
        }

        return null;
    }

    public string? GetTerm(TermCategory category, Enum value) => GetTerm(category, value.AsInt());

    public string? GetTerm(Enum value) => GetTerm(TermExtensions.GetCategory(value), value);

    /// <summary>Keeps the texts that code can ask for, under the names that it uses.</summary>
    private static List<TermInfo> Build(TermCategory category, Dictionary<int, string> texts)
    {
        var identifiers = TermExtensions.GetIdentifierType(category);
        return [.. texts.Where(text => Enum.IsDefined(identifiers, text.Key))
            .Select(text => new TermInfo { Id = text.Key, Name = Enum.GetName(identifiers, text.Key)!, Text = text.Value })];
    }
}
