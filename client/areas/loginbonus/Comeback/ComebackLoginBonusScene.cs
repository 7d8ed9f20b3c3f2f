/*
 * Shows the bonus for returning players. ShowBonus takes the current detail info from the scene
 * args, gives the current and next item to ShowRun, and lets the item list presenter build its
 * list from the same info. That presenter adds to its generic base only the blue backlight and the
 * feature text, which is looked up by bonus and page.
 */
using Solvane.Quorin.Areas.LoginBonus.Presenters;
using Solvane.Quorin.Areas.LoginBonus.Scripts;
using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Areas.LoginBonus.Scenes;

public sealed class ComebackLoginBonusSceneArgs(ComebackLoginBonusInfo info) : SolvaneSceneArgsBase(SceneNames.ComebackLoginBonus)
{
    public ComebackLoginBonusInfo LoginBonusInfo { get; } = info;
}

/// <summary>Welcomes players who were away for a long time.</summary>
public sealed class ComebackLoginBonusScene : LoginBonusRunSceneBase
{
    [Stored]
    public ComebackLoginBonusItemListPresenter ItemListPresenter { get; set; } = null!;

    protected override string EnterSound => "SE_0403";

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => BackgroundSetter.LoadAsync(this, LoginBonusAssets.GetComebackBackgroundSpriteAsync());

    protected override void ShowBonus()
    {
        // Args of another type make the cast throw, so the scene must be opened with
        // ComebackLoginBonusSceneArgs.
        var info = ((ComebackLoginBonusSceneArgs)RawArg!).LoginBonusInfo.ComebackCurrentInfo;
        ShowRun(info.CurrentItem, info.NextItem, LoginBonusAssets.GetComebackTitleSpriteAsync(), LoginBonusAssets.GetComebackCharaSpriteAsync());
        ItemListPresenter.Initialize(Unit.Default, SceneShared);
        ItemListPresenter.CreateItemList(info);
    }
}

public sealed class ComebackLoginBonusItemListPresenter : LoginBonusRunListPresenter<ComebackLoginBonusDetailInfo>
{
    protected override bool HasBlueBacklight => true;

    protected override IObservable<Sprite?> GetFeatureText(ComebackLoginBonusDetailInfo info) =>
        LoginBonusAssets.GetComebackFeatureItemTextSpriteAsync(info.BonusId, info.PageNo);
}
