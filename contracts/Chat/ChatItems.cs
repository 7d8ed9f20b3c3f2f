using System.Globalization;

namespace Solvane.Share.Responses.Chat;

/// <summary>The items between commas of which the texts of messages are made. There is no escape.</summary>
internal static class ChatItems
{
    /// <summary>Makes a name or title fit to be one item, also where each line has items of its own.</summary>
    public static string Fit(string text) => text.Replace(',', '，').Replace('\n', ' ');

    public static int Flag(bool isSet) => isSet ? 1 : 0;

    public static int Number(string item) => int.Parse(item, NumberStyles.Integer, CultureInfo.InvariantCulture);

    public static uint Uid(string item) => uint.Parse(item, NumberStyles.Integer, CultureInfo.InvariantCulture);

    public static int? TryNumber(string? item) => int.TryParse(item, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
}
