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

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore() ? Back() : Observable.ReturnUnit();

    protected virtual IObservable<Unit> Back() => GoBackAsync(Unit.Default);

    /// <summary>Nobody loses what they have written without a question.</summary>
    protected static IObservable<Unit> AskIf(bool isUnsaved, Func<IObservable<Unit>> leave) => !isUnsaved ? leave()
        : Navigation.ShowOkCancelPopUpAsync("還沒有儲存", "離開的話，寫到一半的內容會不見。\n要離開嗎？", isDear: true).SelectMany(isSure => isSure ? leave() : Observable.ReturnUnit());
}
