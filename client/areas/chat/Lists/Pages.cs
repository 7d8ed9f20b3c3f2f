namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>The chat's lists have 20 rows on a page, counted from 1.</summary>
internal static class Pages
{
    private const int Size = 20;

    /// <summary>Gives the rows of the open page. It is closed up to the last one if there are fewer now.</summary>
    public static T[] Cut<T>(IReadOnlyCollection<T> rows, ReactiveProperty<int> page, ReactiveProperty<int> lastPage)
    {
        lastPage.Value = Math.Max(1, (rows.Count + Size - 1) / Size);
        page.Value = Math.Min(page.Value, lastPage.Value);
        return [.. rows.Skip(Size * (page.Value - 1)).Take(Size)];
    }
}
