using System.Globalization;
using MessagePack;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server.Tables;

/// <summary>
/// Turns the text of a cell into a value. Lists are separated by commas; a record in a list is its members in order, separated by blanks.
/// An asset is <c>bundle/name</c>, an object <c>Category:id*count</c>, of which id and count may be missing.
/// </summary>
internal static class Cell
{
    /// <summary>Fails with a <see cref="FormatException"/> that says what the text is not.</summary>
    public static object? Read(Type type, string text)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
        {
            return text.Length == 0 ? null : Read(inner, text);
        }

        if (ElementOf(type) is { } element)
        {
            return ReadList(element, text);
        }

        if (type == typeof(string))
        {
            return text.Replace("\\n", "\n", StringComparison.Ordinal);
        }

        if (text.Length == 0)
        {
            return type.IsValueType ? Activator.CreateInstance(type) : null;
        }

        return type switch
        {
            _ when type == typeof(QuorinAssetSourceResponse) => ReadAsset(text),
            _ when type == typeof(QuorinAssetSourceResponseNullable) => new QuorinAssetSourceResponseNullable(ReadAsset(text), true),
            _ when type == typeof(SolvaneObjectResponse) => ReadObject(text),
            _ when type == typeof(Reward) => Reward.Of(ReadObject(text)),
            _ when type.IsDefined(typeof(MessagePackObjectAttribute), inherit: false) => ReadRecord(type, text),
            _ => ReadScalar(type, text),
        };
    }

    public static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() is var list && (list == typeof(IList<>) || list == typeof(List<>)) ? type.GetGenericArguments()[0]
        : null;

    private static Array ReadList(Type element, string text)
    {
        var items = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var list = Array.CreateInstance(element, items.Length);
        for (var i = 0; i < items.Length; i++)
        {
            list.SetValue(Read(element, items[i]), i);
        }

        return list;
    }

    private static QuorinAssetSourceResponse ReadAsset(string text)
    {
        var slash = text.LastIndexOf('/');
        return slash > 0
            ? new() { AssetBundleName = text[..slash], AssetName = text[(slash + 1)..], AssetPath = text }
            : throw new FormatException($"'{text}' names no bundle.");
    }

    private static SolvaneObjectResponse ReadObject(string text)
    {
        var (kind, count) = text.Split('*') is [var before, var after] ? (before, after) : (text, "1");
        var (category, id) = kind.Split(':') is [var name, var number] ? (name, number) : (kind, "0");
        return new()
        {
            ObjectCategory = (ObjectCategory)ReadScalar(typeof(ObjectCategory), category),
            ObjectId = (int)ReadScalar(typeof(int), id),
            Num = (int)ReadScalar(typeof(int), count),
            Name = "",
            Description = "",
        };
    }

    private static object ReadRecord(Type type, string text)
    {
        var record = Activator.CreateInstance(type)!;
        var members = Column.MembersOf(type);
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length > members.Count)
        {
            throw new FormatException($"'{text}' has more parts than a {type.Name}.");
        }

        foreach (var (member, word) in members.Zip(words))
        {
            member.Set(record, Read(member.Type, word));
        }

        return record;
    }

    private static object ReadScalar(Type type, string text)
    {
        try
        {
            return type.IsEnum ? Enum.Parse(type, text)
                : type == typeof(TimeSpan) ? TimeSpan.Parse(text, CultureInfo.InvariantCulture)
                : type == typeof(DateOnly) ? DateOnly.Parse(text, CultureInfo.InvariantCulture)
                : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is ArgumentException or FormatException or OverflowException or InvalidCastException)
        {
            throw new FormatException($"'{text}' is no {type.Name}.", error);
        }
    }
}
