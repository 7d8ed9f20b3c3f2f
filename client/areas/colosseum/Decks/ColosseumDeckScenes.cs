using Solvane.Quorin.Areas.Colosseum.Presenters;
using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Shared.Enums;

namespace Solvane.Quorin.Areas.Colosseum.Scenes;

/// <summary>The four decks that fight in the colosseum.</summary>
public class ColosseumDeckEditScene : ColosseumSceneBase
{
    [Stored]
    public ColosseumDeckPresenter ColosseumDeckPresenter { get; set; } = null!;

    protected override void InitializeCore()
    {
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => ApplicationContext.Current.User.DeckManager is { ShouldUpdateByServerData: true } decks
        ? decks.UpdateDeckManager().ToUnit()
        : Observable.ReturnUnit();

    protected override void Fill(Arrival arrival)
    {
        ColosseumDeckPresenter.Initialize(Context.ColosseumDeck, SceneShared);
    }
}

/// <summary>A last look at them, on the way to a battle of any kind.</summary>
public sealed class ColosseumDeckSelectScene : ColosseumDeckEditScene
{
    [Stored]
    private Button _selectButton = null!;

    public override bool UseDefaultTransitionAnimation => false;

    protected override void InitializeCore() => BindClick(_selectButton, () => GoOn((ColosseumDeckSelectSceneArgs)RawArg!));

    private static IObservable<Unit> GoOn(ColosseumDeckSelectSceneArgs args) => args.BattleFieldType switch
    {
        ColosseumPlayerBattleFieldType.TutorialBattle => ColosseumRankingBattle.NavigateToTutorialBattle(),
        ColosseumPlayerBattleFieldType.FriendBattle when args.BattleCode is { Length: > 0 } code => ColosseumFriendBattle.JoinFriendBattleAsync(code, fromTalk: true),
        ColosseumPlayerBattleFieldType.FriendBattle when args.IsBattleCodeInput => Navigation.NavigateAsync(new ColosseumFriendBattleCodeInputSceneArgs(), keepCurrentScene: true),
        ColosseumPlayerBattleFieldType.FriendBattle => Navigation.NavigateAsync(new ColosseumTotalPowerCapSelectSceneArgs()),
        var type when type.IsRankingBattle() => Navigation.NavigateAsync(new ColosseumRankingBattleMatchingSceneArgs(type)),
        _ => Observable.ReturnUnit(),
    };
}
