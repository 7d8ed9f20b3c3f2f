namespace Solvane.Quorin.Core.Enums;

public enum NewsTabCategory
{
    All,
    Gacha,
    Event,
}

/// <summary>Which news stand on which tab. All of them stand on the first.</summary>
public static class NewsCategoryExtentions
{
    public static bool IsVisible(this NewsCategory category, NewsTabCategory tab) =>
        tab == NewsTabCategory.All || category == tab.GetNewsCategoryButAll();

    /// <summary>News with a tab of their own don't count as unread on the first.</summary>
    public static bool DoesCountUnreadNum(this NewsCategory category, NewsTabCategory tabCategory) =>
        tabCategory != NewsTabCategory.All || category is not (NewsCategory.Gacha or NewsCategory.Event);

    public static NewsCategory? GetNewsCategoryButAll(this NewsTabCategory tab) => tab switch
    {
        NewsTabCategory.Gacha => NewsCategory.Gacha,
        NewsTabCategory.Event => NewsCategory.Event,
        _ => null,
    };
}
