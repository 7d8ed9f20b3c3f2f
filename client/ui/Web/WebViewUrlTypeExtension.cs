namespace Solvane.Quorin.Features.WebPages;

/// <summary>The kinds of pages that the servers write. Their addresses bear these names.</summary>
public enum WebViewUrlType
{
    Help,
    Faq,
    News,
    HomeLoginBonus,
}

public static class WebViewUrlTypeExtension
{
    private static string ApiEndPoint => ApplicationContext.Current.EntryPointConfig?.ApiEndPoint ?? AppConfig.ApiEndPoint;

    /// <param name="hasGotReward">Whether the player has the reward of the news already.</param>
    /// <param name="cssClass">Another look of the page.</param>
    public static string ToUrl(this WebViewUrlType type, int id, bool hasGotReward = false, string? cssClass = null) =>
        type.ToUrlByStringId($"{id}")
        + (type == WebViewUrlType.News ? $"&hasGotReward={hasGotReward}" : "")
        + (string.IsNullOrEmpty(cssClass) ? "" : $"&cssClass={cssClass}");

    public static string ToUrlByStringId(this WebViewUrlType type, string id) => $"{ApiEndPoint}/WebView/{type}?id={id}";
}
