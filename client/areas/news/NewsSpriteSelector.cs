/*
 * Turns a kind of news into one of the sprites stored on this component, as
 * CommonWebViewPopupScene does for the tag of its popup.
 */
namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>The icons of the kinds of news.</summary>
public class NewsSpriteSelector : ScriptComponent
{
    [Stored]
    public Sprite FromOfficialCategorySprite { get; set; } = null!;

    [Stored]
    public Sprite UpdateCategorySprite { get; set; } = null!;

    [Stored]
    public Sprite CampaignCategorySprite { get; set; } = null!;

    [Stored]
    public Sprite GachaCategorySprite { get; set; } = null!;

    [Stored]
    public Sprite EventCategorySprite { get; set; } = null!;

    [Stored]
    public Sprite BugCategorySprite { get; set; } = null!;

    [Stored]
    public Sprite NoticeCategorySprite { get; set; } = null!;

    [Stored]
    public Sprite WalkthroughCategorySprite { get; set; } = null!;

    [Stored]
    public Sprite PelmoraCategorySprite { get; set; } = null!;

    [Stored]
    public Sprite MaintenanceCategorySprite { get; set; } = null!;

    [Stored]
    public Sprite DefaultCategorySprite { get; set; } = null!;

    /// <summary>
    /// The names of kinds and sprites don't match throughout: Issue gives BugCategorySprite,
    /// Preview gives NoticeCategorySprite, Strategy gives WalkthroughCategorySprite and
    /// BrenhallChannel gives PelmoraCategorySprite. A value without an arm of its own, such as a
    /// kind newly added to the enum or an undefined number, gets DefaultCategorySprite instead of
    /// an exception, so a forgotten arm shows up just as a plain icon.
    /// </summary>
    public Sprite GetNewsCategorySprite(NewsCategory category) => category switch
    {
        NewsCategory.FromOperator => FromOfficialCategorySprite,
        NewsCategory.AppUpdate => UpdateCategorySprite,
        NewsCategory.Campaign => CampaignCategorySprite,
        NewsCategory.Gacha => GachaCategorySprite,
        NewsCategory.Event => EventCategorySprite,
        NewsCategory.Issue => BugCategorySprite,
        NewsCategory.Preview => NoticeCategorySprite,
        NewsCategory.Strategy => WalkthroughCategorySprite,
        NewsCategory.BrenhallChannel => PelmoraCategorySprite,
        NewsCategory.Maintenance => MaintenanceCategorySprite,
        _ => DefaultCategorySprite,
    };
}
