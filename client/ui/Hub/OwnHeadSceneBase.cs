using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Camp.Scenes;

/// <summary>A screen of the hub that draws its own head and way back.</summary>
public abstract class OwnHeadSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasUniqueBackButton => true;

    protected static INavigationService Navigation => NavigationService.Current;

    /// <summary>Whether something that the player has written would be gone with the visit.</summary>
    protected virtual bool IsUnsaved => false;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore() ? Back() : Observable.ReturnUnit();

    /// <summary>Nobody loses what they have written without a question.</summary>
    public sealed override IObservable<Unit> AskToLeaveAsync() => !IsUnsaved ? Observable.ReturnUnit()
        : Navigation.ShowOkCancelPopUpAsync("還沒有儲存", "離開的話，寫到一半的內容會不見。\n要離開嗎？", isDear: true).Where(static isSure => isSure).ToUnit();

    protected virtual IObservable<Unit> Back() => GoBackAsync(Unit.Default);
}
