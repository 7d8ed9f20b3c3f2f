namespace Solvane.Quorin.Features.WebPages;

/// <summary>What a page asks of the game, by a link such as <c>game://News?id=3</c>.</summary>
public sealed class WebMessage
{
    public const string Scheme = "game";

    private const string Start = Scheme + "://";

    private readonly Dictionary<string, string> arguments;

    private WebMessage(string rawMessage)
    {
        RawMessage = rawMessage;
        var parts = rawMessage[Start.Length..].Split('?', 2);
        Path = parts[0].TrimEnd('/');
        // Pairs without '=' are dropped, the first of equal names wins, and only values are
        // unescaped: "id=3&id=4&x" leaves just id as "3".
        arguments = parts.ElementAtOrDefault(1)?.Split('&')
            .Select(static pair => pair.Split('=', 2))
            .Where(static pair => pair.Length == 2)
            .GroupBy(static pair => pair[0], static pair => Uri.UnescapeDataString(pair[1]))
            .ToDictionary(static group => group.Key, static group => group.First()) ?? [];
    }

    public string RawMessage { get; }

    public string Path { get; }

    /// <summary>None if the link isn't meant for the game.</summary>
    public static WebMessage? Read(string link) => link.StartsWith(Start, StringComparison.OrdinalIgnoreCase) ? new(link) : null;

    public string? GetText(string name) => arguments.GetValueOrDefault(name);

    /// <summary>
    /// Null when the argument is missing, has anything but digits after an optional sign, or
    /// doesn't fit an int.
    /// </summary>
    public int? GetNumber(string name) =>
        int.TryParse(GetText(name), System.Globalization.NumberStyles.AllowLeadingSign, System.Globalization.CultureInfo.InvariantCulture, out var number) ? number : null;
}
