using Solvane.Quorin.Areas.LoginBonus.Presenters;
using Solvane.Quorin.Areas.LoginBonus.Scripts;

namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

public sealed class BeginnerLoginBonusSceneArgs(BeginnerLoginBonusInfo info) : SolvaneSceneArgsBase(SceneNames.BeginnerLoginBonus)
{
    public BeginnerLoginBonusInfo LoginBonusInfo { get; } = info;
}

/// <summary>Greets new players on each of their first days, and shows them what those days bring.</summary>
public sealed class BeginnerLoginBonusScene : LoginBonusSceneBase
{
    /// <summary>How far digits lie over each other at the design's size.</summary>
    private const float DigitOverlap = 25;

    [Stored]
    public BiginnerLoginBonusFinalItemPresenter FinalItemPresenter { get; set; } = null!;

    [Stored]
    public LoginBonusCurrentAndNextItemPresenter CurrentAndNextItemPresenter { get; set; } = null!;

    [Stored]
    public BeginnerLoginBonusItemListPresenter ItemListPresenter { get; set; } = null!;

    [Stored]
    public BeginnerLoginBonusFeaturedItemListPresenter FeaturedItemListPresenter { get; set; } = null!;

    [Stored]
    public ImageElement TopL { get; set; } = null!;

    [Stored]
    public ImageElement TopR { get; set; } = null!;

    [Stored]
    public ImageElement Title { get; set; } = null!;

    [Stored]
    public ImageElement Chara { get; set; } = null!;

    [Stored]
    public ObservableLongPointerDownTrigger SkipOrCloseButton { get; set; } = null!;

    [Stored]
    public StackPanel NumberImagesStackPanel { get; set; } = null!;

    protected override string EnterSound => "SE_0412";

    protected override ObservableLongPointerDownTrigger CloseArea => SkipOrCloseButton;

    public override IObservable<Unit> PrepareAsync() => base.PrepareAsync().SelectMany(_ => SetBackground(LoginBonusAssets.GetBeginnerBackgroundSpriteAsync()));

    public override IObservable<Unit> OnEnter(bool stayVisible, NavigationOptions options)
    {
        if (!stayVisible)
        {
            NumberImagesStackPanel.Spacing.Value = Length.FromWidth(UIScreen.Width / UIScreen.DefaultWidth * -DigitOverlap);
        }

        return base.OnEnter(stayVisible, options);
    }

    protected override void InitializeCore()
    {
        var info = ((BeginnerLoginBonusSceneArgs)RawArg!).LoginBonusInfo.BeginnerCurrentInfo;
        Show(LoginBonusAssets.GetFrameTopSpriteAsync(), TopR, TopL);
        Show(LoginBonusAssets.GetBeginnerTitleSpriteAsync(), Title);
        Show(LoginBonusAssets.GetBeginnerCharaSpriteAsync(), Chara);
        FinalItemPresenter.Initialize(Unit.Default, SceneShared);
        CurrentAndNextItemPresenter.Initialize((info.CurrentItem, info.NextItem), SceneShared);
        ItemListPresenter.Initialize(Unit.Default, SceneShared);
        FeaturedItemListPresenter.Initialize(Unit.Default, SceneShared);
        FinalItemPresenter.UpdateDisp(info);
        ItemListPresenter.CreateItemList(info);
        FeaturedItemListPresenter.CreateItemList(info);
        base.InitializeCore();
    }
}

public sealed class BeginnerLoginBonusItemListPresenter : LoginBonusRunListPresenter<BeginnerLoginBonusDetailInfo>
{
    protected override bool HasBlueBacklight => false;

    protected override IObservable<Sprite?> GetFeatureText(BeginnerLoginBonusDetailInfo info) =>
        LoginBonusAssets.GetBeginnerFeatureItemTextSpriteAsync(info.BonusId, info.PageNo);
}
