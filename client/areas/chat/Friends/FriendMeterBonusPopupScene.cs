using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>What two friends get each time their meter is full.</summary>
public sealed class FriendMeterBonusPopupScene : QuestionPopupSceneBase<Unit>
{
    private readonly ReactiveCollection<FriendMeterBonus> models = [];

    [Stored]
    public FriendMeterBonusListPresenter ListPresenter { get; set; } = null!;

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => FriendMeter.GetFriendMeter(((FriendMeterBonusPopupSceneArgs)RawArg!).FriendUid)
        .Do(meter => models.ReplaceAll(FriendMeterBonus.GetBonuses(meter) ?? []))
        .ToUnit();

    protected override void InitializeCore()
    {
        base.InitializeCore();
        ListPresenter.Initialize(models, SceneShared);
    }

    protected override IObservable<Unit> Confirm() => NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit();
}
