using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scripts;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

/// <summary>Where league battles begin, and before them the preliminary ones.</summary>
public sealed class ColosseumBattleTopScene : ColosseumSceneBase
{
    private readonly ReactiveProperty<ColosseumContextInfo> model = new();

    [Stored]
    public ColosseumUserStatusPresenter UserStatusPresenter { get; set; } = null!;

    [Stored]
    public ColosseumTutorialBattleInfoPresenter TutorialBattleInfoPresenter { get; set; } = null!;

    [Stored]
    public ColosseumMainBattleInfoPresenter MainBattleInfoPresenter { get; set; } = null!;

    [Stored]
    public ColosseumBattleTopButtonMenuPresenter ButtonMenuPresenter { get; set; } = null!;

    public override bool CanGlobalBackIfEmptySceneStack => true;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) =>
        CanGlobalBackCore() ? Navigation.NavigateAsync(new ColosseumTopSceneArgs(), SceneStackOperation.Clear, behaveAsBack: true) : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        TutorialBattleInfoPresenter.Initialize(model, SceneShared);
        MainBattleInfoPresenter.Initialize(model, SceneShared);
        ButtonMenuPresenter.Initialize(model, SceneShared);
        this.WhenDayBegins(CanUserInput, ComeBackAsync).AddTo(LifetimeDisposables);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) =>
        ColosseumContextInfo.CreateAsync(isRenewal: true).Do(context => model.Value = context).ToUnit();

    protected override void Fill(Arrival arrival)
    {
        UserStatusPresenter.Initialize(ColosseumStatusInfo.Own(), SceneShared);
    }
}
