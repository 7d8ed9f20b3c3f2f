using Solvane.Quorin.Areas.LoginBonus.Presenters;
using Solvane.Quorin.Areas.LoginBonus.Scripts;

namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

public sealed class ComebackLoginBonusSceneArgs(ComebackLoginBonusInfo info) : SolvaneSceneArgsBase(SceneNames.ComebackLoginBonus)
{
    public ComebackLoginBonusInfo LoginBonusInfo { get; } = info;
}

/// <summary>Welcomes players who were away for a long time.</summary>
public sealed class ComebackLoginBonusScene : LoginBonusSceneBase
{
    [Stored]
    public LoginBonusCurrentAndNextItemPresenter CurrentAndNextItemPresenter { get; set; } = null!;

    [Stored]
    public ComebackLoginBonusItemListPresenter ItemListPresenter { get; set; } = null!;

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

    protected override string EnterSound => "SE_0403";

    protected override ObservableLongPointerDownTrigger CloseArea => SkipOrCloseButton;

    public override IObservable<Unit> PrepareAsync() => base.PrepareAsync().SelectMany(_ => SetBackground(LoginBonusAssets.GetComebackBackgroundSpriteAsync()));

    protected override void InitializeCore()
    {
        var info = ((ComebackLoginBonusSceneArgs)RawArg!).LoginBonusInfo.ComebackCurrentInfo;
        Show(LoginBonusAssets.GetFrameTopSpriteAsync(), TopR, TopL);
        Show(LoginBonusAssets.GetComebackTitleSpriteAsync(), Title);
        Show(LoginBonusAssets.GetComebackCharaSpriteAsync(), Chara);
        CurrentAndNextItemPresenter.Initialize((info.CurrentItem, info.NextItem), SceneShared);
        ItemListPresenter.Initialize(Unit.Default, SceneShared);
        ItemListPresenter.CreateItemList(info);
        base.InitializeCore();
    }
}

public sealed class ComebackLoginBonusItemListPresenter : LoginBonusRunListPresenter<ComebackLoginBonusDetailInfo>
{
    protected override bool HasBlueBacklight => true;

    protected override IObservable<Sprite?> GetFeatureText(ComebackLoginBonusDetailInfo info) =>
        LoginBonusAssets.GetComebackFeatureItemTextSpriteAsync(info.BonusId, info.PageNo);
}
