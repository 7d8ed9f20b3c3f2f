using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

/// <summary>Offers one more league battle for gil.</summary>
public sealed class ColosseumBattleRemainNumShopBuyPopupScene : ArgumentPopupSceneBase<ColosseumBattleRemainNumShopBuyPopupSceneArgs>
{
    [Stored]
    public TextElement BodyText { get; set; } = null!;

    [Stored]
    public TextElement RemainBuyNumText { get; set; } = null!;

    [Stored]
    public UIElement ShortageGilInfoText { get; set; } = null!;

    [Stored]
    public Button BuyButton { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(CancelButton, static () => CloseAsync(false));
        BindClick(BuyButton, ColosseumRankingBattle.ExecuteBattleRemainNumBuyAndNavigateMainBattle);
    }

    protected override void Fill(ColosseumBattleRemainNumShopBuyPopupSceneArgs args)
    {
        var season = ColosseumContextInfo.Current.ColosseumRankingBattle;
        var left = season.GetRemainDailyShopBuyNum();
        var offer = left > 0 ? Array.Find(season.RemainBattleNumShopInfos, row => row.BuyNum == season.User!.DailyRemainBattleShopBuyNum + 1) : null;
        var isShort = ApplicationContext.Current.User.UserStatusInfo.Gil.Value < offer?.RequireGil;
        BodyText.Text = offer is null ? "本日購買的參加次數\n已全數買完" : $"要用{offer.RequireGil}金幣購買參加次數嗎?\n\n※配對時會消耗金幣";
        RemainBuyNumText.Text = offer is null ? "0次".ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight) : $"{left}次";
        ShortageGilInfoText.Show(isShort);
        BuyButton.Show(offer is not null);
        BuyButton.Interactable = !isShort;
    }
}
