using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Solvane.Quorin.Features.WebPages;

public enum WebBlockKind
{
    Title,
    Heading,
    Subheading,
    Paragraph,
    Centered,
    Item,
    Picture,
    Link,
    Button,
    Line,
}

/// <summary>A part of a page that stands on a line of its own.</summary>
/// <param name="Target">Where a link leads, or which picture is shown. An item may have one in place of its mark.</param>
public sealed record WebBlock(WebBlockKind Kind, string Text, string? Target = null);

/// <summary>
/// The pages that the game's servers write for players: headings, paragraphs, lists, pictures and links. Links stand on lines of
/// their own, and with the class "button" they look like one; a paragraph of the class "center" is centred. A page with anything else in it is refused as a whole.
/// </summary>
public sealed partial class WebPage
{
    private const string EmphasisStart = "<color=#B3541E>";
    private const string EmphasisEnd = "</color>";

    private static readonly Dictionary<string, WebBlockKind> blockTags = new()
    {
        ["h1"] = WebBlockKind.Title,
        ["h2"] = WebBlockKind.Heading,
        ["h3"] = WebBlockKind.Subheading,
        ["p"] = WebBlockKind.Paragraph,
        ["li"] = WebBlockKind.Item,
    };

    private readonly List<WebBlock> blocks = [];
    private readonly StringBuilder text = new();
    private WebBlockKind kind = WebBlockKind.Paragraph;
    private WebBlockKind kindAround;
    private string? target;
    private int? number;

    private WebPage()
    {
    }

    public static IReadOnlyList<WebBlock> Read(string html)
    {
        var page = new WebPage();
        foreach (Match match in Tokens().Matches(html))
        {
            page.Add(match);
        }

        page.End();
        return page.blocks;
    }

    /// <summary>A comment or declaration, a page's name, a tag, or text.</summary>
    [GeneratedRegex("""<!--.*?-->|<!\w[^>]*>|<title>[^<]*</title>|<(?<end>/?)(?<tag>[a-z]\w*)(?<rest>(?:[^">]|"[^"]*")*)>|(?<text>[^<]+|<)""", RegexOptions.Singleline | RegexOptions.IgnoreCase)]
    private static partial Regex Tokens();

    [GeneratedRegex("""(?<name>[\w-]+)\s*=\s*"(?<value>[^"]*)""")]
    private static partial Regex Attributes();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Gaps();

    private static string? Find(string attributes, string name) => Attributes().Matches(attributes)
        .Where(match => match.Groups["name"].Value.Equals(name, StringComparison.OrdinalIgnoreCase))
        .Select(static match => WebUtility.HtmlDecode(match.Groups["value"].Value))
        .FirstOrDefault();

    private void Add(Match token)
    {
        if (token.Groups["text"] is { Success: true, Value: var words })
        {
            text.Append(WebUtility.HtmlDecode(Gaps().Replace(words, " ")));
        }
        else if (token.Groups["tag"] is { Success: true, Value: var tag })
        {
            AddTag(tag.ToLowerInvariant(), isEnd: token.Groups["end"].Length > 0, token.Groups["rest"].Value);
        }
    }

    private void AddTag(string tag, bool isEnd, string attributes)
    {
        if (blockTags.TryGetValue(tag, out var block))
        {
            Begin(isEnd ? WebBlockKind.Paragraph : Find(attributes, "class") == "center" ? WebBlockKind.Centered : block);
            return;
        }

        switch (tag)
        {
            case "html" or "head" or "meta" or "body":
                break;
            case "a" when isEnd:
                Begin(kindAround);
                break;
            case "a":
                kindAround = kind == WebBlockKind.Item ? WebBlockKind.Paragraph : kind;
                Begin(Find(attributes, "class") == "button" ? WebBlockKind.Button : WebBlockKind.Link);
                target = Find(attributes, "href");
                break;
            case "ul" or "ol":
                Begin(WebBlockKind.Paragraph);
                number = tag == "ol" && !isEnd ? 1 : null;
                break;
            case "strong" or "b":
                text.Append(isEnd ? EmphasisEnd : EmphasisStart);
                break;
            case "br":
                text.Append('\n');
                break;
            case "hr":
                AddBlock(new(WebBlockKind.Line, ""));
                break;
            case "img" when kind == WebBlockKind.Item:
                target = Find(attributes, "src");
                break;
            case "img":
                AddBlock(new(WebBlockKind.Picture, Find(attributes, "alt") ?? "", Find(attributes, "src")));
                break;
            default:
                throw new InvalidDataException($"A page can't hold '{tag}'.");
        }
    }

    private void AddBlock(WebBlock block)
    {
        Begin(kind);
        blocks.Add(block);
    }

    private void Begin(WebBlockKind next)
    {
        End();
        kind = next;
    }

    private void End()
    {
        var words = string.Join('\n', text.ToString().Split('\n').Select(static line => line.Trim())).Trim('\n');
        text.Clear();
        if (words.Length > 0)
        {
            var mark = kind != WebBlockKind.Item || target is not null ? "" : number is null ? "・" : $"{number++}. ";
            blocks.Add(new(kind, mark + words, target));
        }

        target = null;
    }
}
