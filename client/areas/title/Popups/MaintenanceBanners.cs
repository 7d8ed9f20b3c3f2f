namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>One of the pictures that shorten the wait.</summary>
public sealed class MaintenanceBannerInfo
{
    public Sprite? BannerSprite;
    public string BannerDescriptionText = "";

    /// <summary>The web page that a tap opens; empty for none.</summary>
    public string LinkUrl = "";
}

public sealed class MaintenanceBanners(IReadOnlyList<MaintenanceBannerInfo> bannerInfos)
{
    public IReadOnlyList<MaintenanceBannerInfo> BannerInfos { get; } = bannerInfos;
}
