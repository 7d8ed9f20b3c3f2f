/*
 * Shows the bonus of a new player's first days. The scene reads the current detail info from its
 * args in ShowBonus, gives the current and next item to ShowRun, and feeds the same info to the
 * presenters for the final reward, the item list and the featured items. The item list presenter
 * below only adds a backlight choice and a feature text to its generic base.
 */
using Solvane.Quorin.Areas.LoginBonus.Presenters;
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

public sealed class BeginnerLoginBonusSceneArgs(BeginnerLoginBonusInfo info) : SolvaneSceneArgsBase(SceneNames.BeginnerLoginBonus)
{
    public BeginnerLoginBonusInfo LoginBonusInfo { get; } = info;
}

/// <summary>Greets new players on each of their first days, and shows them what those days bring.</summary>
public sealed class BeginnerLoginBonusScene : LoginBonusRunSceneBase
{
    /// <summary>How far digits lie over each other at the design's size.</summary>
    private const float DigitOverlap = 25;

    [Stored]
    public BiginnerLoginBonusFinalItemPresenter FinalItemPresenter { get; set; } = null!;

    [Stored]
    public BeginnerLoginBonusItemListPresenter ItemListPresenter { get; set; } = null!;

    [Stored]
    public BeginnerLoginBonusFeaturedItemListPresenter FeaturedItemListPresenter { get; set; } = null!;

    [Stored]
    public StackPanel NumberImagesStackPanel { get; set; } = null!;

    protected override string EnterSound => "SE_0412";

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        // The spacing is negative so that neighbouring digits overlap, and it grows with the
        // screen: -25 at the default width, -50 at twice that width.
        NumberImagesStackPanel.Spacing.Value = Length.FromWidth(UIScreen.Width / UIScreen.DefaultWidth * -DigitOverlap);

        return base.OnEnter(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => BackgroundSetter.LoadAsync(this, LoginBonusAssets.GetBeginnerBackgroundSpriteAsync());

    protected override void ShowBonus()
    {
        // The scene must be opened with BeginnerLoginBonusSceneArgs, as the cast throws for args
        // of another type.
        var info = ((BeginnerLoginBonusSceneArgs)RawArg!).LoginBonusInfo.BeginnerCurrentInfo;
        ShowRun(info.CurrentItem, info.NextItem, LoginBonusAssets.GetBeginnerTitleSpriteAsync(), LoginBonusAssets.GetBeginnerCharaSpriteAsync());
        // Initialize goes before the data, since the final item presenter creates there the
        // counter that UpdateDisp writes to.
        FinalItemPresenter.Initialize(Unit.Default, SceneShared);
        ItemListPresenter.Initialize(Unit.Default, SceneShared);
        FeaturedItemListPresenter.Initialize(Unit.Default, SceneShared);
        FinalItemPresenter.UpdateDisp(info);
        ItemListPresenter.CreateItemList(info);
        FeaturedItemListPresenter.CreateItemList(info);
    }
}

public sealed class BeginnerLoginBonusItemListPresenter : LoginBonusRunListPresenter<BeginnerLoginBonusDetailInfo>
{
    protected override bool HasBlueBacklight => false;

    protected override IObservable<Sprite?> GetFeatureText(BeginnerLoginBonusDetailInfo info) =>
        LoginBonusAssets.GetBeginnerFeatureItemTextSpriteAsync(info.BonusId, info.PageNo);
}
