/*
 * Fills a popup with the paid, the free and the total jewels from the local user state, without a
 * request.
 */
namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class JewelDetailsSceneArgs() : PopupSceneArgsBase(SceneNames.JewelDetails);

/// <summary>How many of the player's jewels were bought, and how many were free.</summary>
public sealed class JewelDetailsScene : ShowingPopupSceneBase<JewelDetailsSceneArgs>
{
    [Stored]
    public TextElement PayJewel { get; set; } = null!;

    [Stored]
    public TextElement FreeJewel { get; set; } = null!;

    [Stored]
    public TextElement Total { get; set; } = null!;

    protected override void Fill(JewelDetailsSceneArgs args)
    {
        var jewels = ApplicationContext.Current.User.UserJewel;
        // Both counts are read once, so the total always matches the two parts shown beside it.
        var (paid, free) = (jewels.PayJewel.Value, jewels.FreeJewel.Value);
        (PayJewel.Text, FreeJewel.Text, Total.Text) = (Count(paid), Count(free), Count(paid + free));
    }

    /// <summary>
    /// The format groups the digits and still prints a zero: 1234567 gives 1,234,567 where the
    /// culture groups by commas, and 0 gives 0.
    /// </summary>
    private static string Count(long jewels) => $"{jewels:#,0}{Term.Shared.CategoryGemUnit.GetTerm()}";
}
