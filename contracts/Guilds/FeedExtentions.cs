using System.Globalization;
using System.Text.RegularExpressions;

namespace Solvane.Share.Responses.Feed;

public static partial class FeedExtentions
{
    /// <summary>The line's text with names in place of its player tags, and the first player it names.</summary>
    public static FeedInfo GetMessageInfo(this FeedResponse feed)
    {
        var tag = UserTag().Match(feed.Message);
        return new()
        {
            Uid = tag.Success ? uint.Parse(tag.Groups[1].ValueSpan, CultureInfo.InvariantCulture) : 0,
            Name = tag.Groups[2].Value,
            ReplacedMessage = UserTag().Replace(feed.Message, "$2"),
        };
    }

    [GeneratedRegex(@"\[uid:([0-9]*)name:(.*?)\]")]
    private static partial Regex UserTag();
}
